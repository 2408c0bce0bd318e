/*
 * Answers the account routes: creating and recovering accounts, attaching logins, changing the
 * address and refreshing tokens. Handlers return plain data or throw a refusal, and a wrapper
 * turns either into the answer; two stricter wrappers first check that no token is sent, or that
 * the install credentials are right. A login is proved first, which yields the identity that it
 * belongs to, if there is one. Identities are shared objects that handlers change in place, so the
 * checks come before the changes and a refused request leaves them as they were.
 */
import {
  VantrelIdentityLoginType as Type,
  type VantrelIdentityLogin as Login,
} from '@/net/identity/VantrelIdentityLogin';
import { VessikError } from '@/net/identity/VessikError';
import { playerOf } from '../accounts';
import { addressKinds, addressKindOf, followLink, sendLink, setAddressKind } from '../addresses';
import { isAuthCodeRight, sendAuthCode, spendAuthCodes } from '../authCodes';
import * as identities from '../identities';
import { welcome } from '../inbox/welcome';
import { playerById, playerCalled } from '../players';
import { checkAddress, newcomerAt, prove, refusal } from '../proofs';
import { isSolved, makeChallenge } from '../securityChallenges';
import { action, Answer, choice, refuse, service, type Handler, type Request } from '../service';

type Identity = identities.Identity;

/** Mail to this domain always comes back. */
const kUndeliverable = '@nowhere.test';

/** Handlers return their data, and throw an `Answer` to refuse. */
const route =
  (handler: (request: Request) => unknown): Handler =>
  request => {
    // The handler has to be synchronous: a promise that rejects later would slip past this catch.
    try {
      return { data: handler(request) };
    } catch (thrown) {
      // Only an Answer is a refusal meant for the client. Any other error is thrown on, so that a
      // defect does not look like a reply.
      if (thrown instanceof Answer) return thrown;
      throw thrown;
    }
  };

/** For devices on which nobody has to be signed in. */
const publicRoute = (handler: (request: Request) => unknown): Handler =>
  route(request => {
    // The header's mere presence is refused, whatever it holds. The check sits inside route
    // because it throws.
    if (request.headers.authorization) throw refuse(400, { message: 'This is asked without a token' });
    return handler(request);
  });

/** For installations, which the game server has given credentials. */
const installationRoute = (handler: (identity: Identity, request: Request) => unknown): Handler =>
  route(request => {
    // This has to come first: the next line reads install_credentials without a guard and relies
    // on the credentials having been accepted.
    const identity = installedFor(request);
    const { id } = request.body.install_credentials;
    // The id travels twice, in the body and in a header, and both have to agree.
    if (request.headers['vessik-acc-creds-id'] !== id)
      throw refuse(400, { message: 'The header names other credentials' });
    return handler(identity, request);
  });

/**
 * Takes the player's number out of the credentials' id, so 'install-12' leads to player 12, and
 * then compares the secret. An id of another form yields NaN. An unknown player and a wrong secret
 * get the same refusal, so the answer does not tell which of them it was.
 */
function installedFor({ body }: Request): Identity {
  const { id, secret } = body?.install_credentials ?? {};
  const playerId = Number(/^install-(\d+)$/.exec(id ?? '')?.[1]);
  const identity = identities.identityOf({ id: playerId });
  if (!identity || identities.installCredentialsOf({ id: playerId }).secret !== secret) {
    throw refusal(VessikError.InvalidAccountCredentials);
  }
  return identity;
}

/**
 * An identity can exist before it has a player, so callers have to expect undefined unless they
 * know better.
 */
const playerOfIdentity = ({ playerId }: Identity) => (playerId ? playerById(playerId) : undefined);

function create({ body }: Request) {
  const { login, security_challenge_login: challenge } = body as { login?: Login; security_challenge_login?: Login };
  // An unverified address proves nothing, so it needs a solved challenge instead; the other logins
  // go through prove. Both ways give the same pair of identity and newcomer.
  const { identity, newcomer } = login?.type === Type.EmailUnverified ? challenged(login, challenge) : prove(login);
  // An identity that already has a player is refused. One without a player is reused below, so no
  // second identity comes into being for the same login.
  if (identity?.playerId) throw refusal(VessikError.UserExistsAlready);
  const created = identity ?? identities.createIdentity(newcomer);
  // Codes are spent after the last refusal, so a request that fails does not use up the player's
  // code.
  if (login?.type === Type.EmailAuthcode) spendAuthCodes(login.id!);
  const player = identities.beginToPlay(created);
  welcome(player);
  return identities.payloadOf(created, player);
}

/** An address that nobody has proved is taken from people only. */
function challenged({ id }: Login, challenge: Login | undefined) {
  const address = checkAddress(id);
  if (identities.identityAt(address)) throw refusal(VessikError.UserExistsAlready);
  // The refusal names the kind of challenge that is expected, and the client sends the solution
  // along as security_challenge_login. A taken address was refused before this, so nobody solves a
  // challenge for nothing.
  if (!isSolved(challenge?.secret)) {
    throw refusal(VessikError.SecurityChallenge, { detail: { security_challenge_options: [Type.CAPTCHA] } });
  }
  return { identity: undefined, newcomer: newcomerAt(address, false) };
}

/**
 * A valid login is not enough for recovery: there has to be an identity, and it has to have a
 * player to return to.
 */
function recover({ body }: Request) {
  const { identity } = prove(body?.login);
  const player = identity && playerOfIdentity(identity);
  if (!player) throw refusal(VessikError.InvalidRecoverOperation);
  // Whoever has the mailed code can read the mail, so the address is stored as verified. Other
  // kinds of login leave the address untouched.
  if (body.login.type === Type.EmailAuthcode) {
    spendAuthCodes(body.login.id);
    identity.email = { id: body.login.id, verified: true };
  }
  return identities.payloadOf(identity, player);
}

function attach(identity: Identity, { body }: Request) {
  const login = body.login as Login;
  // Every type but FB is handled as an address.
  if (login.type === Type.FB) attachFacebook(identity, login);
  else attachAddress(identity, checkAddress(login.id));
  return identities.payloadOf(identity, playerOfIdentity(identity)!);
}

/**
 * A login that nobody holds, or that this identity holds already, passes the first check. If
 * somebody else holds it, the refusal carries the plid of that player, which is undefined when the
 * holder has none.
 */
function attachFacebook(identity: Identity, login: Login): void {
  const holder = prove(login).identity;
  if (holder && holder !== identity) {
    const game_account_id = playerOfIdentity(holder)?.plid;
    throw refusal(VessikError.AttachedToDifferentAccount, { detail: { game_account_id } });
  }
  // A different Facebook login is refused rather than replaced; attaching the same one again
  // changes nothing.
  if (identity.facebook && identity.facebook !== login.id) throw refusal(VessikError.FacebookAlreadyAttached);
  identity.facebook = login.id;
}

function attachAddress(identity: Identity, address: string): void {
  const holder = identities.identityAt(address);
  if (holder && holder !== identity) throw refusal(VessikError.AttachedToDifferentAccount);
  // Replaces any earlier address. The new one starts as unverified, and confirmEmail or a recovery
  // by mailed code can verify it.
  identity.email = { id: address, verified: false };
}

/**
 * Only mails a code. The identity keeps its old address until confirmEmail gets the code back, so
 * a mistyped address does no harm. An address that anybody holds is refused, even if it is the
 * asker's own.
 */
function updateEmail(_identity: Identity, { body }: Request): void {
  const address = checkAddress(body.login?.id);
  if (identities.identityAt(address)) throw refusal(VessikError.UserExistsAlready);
  mailCode(address);
}

/**
 * The second half of updateEmail: the code has to be right for this very address, and it is spent
 * before the address is stored as verified.
 */
function confirmEmail(identity: Identity, { body }: Request) {
  const { id, secret } = body.login as Login;
  const address = checkAddress(id);
  if (!isAuthCodeRight(address, secret)) throw refusal(VessikError.CodeInvalid);
  spendAuthCodes(address);
  identity.email = { id: address, verified: true };
  return identities.payloadOf(identity, playerOfIdentity(identity)!);
}

/**
 * An undeliverable address is refused before anything is sent. A falsy result from sendAuthCode is
 * reported as too many requests.
 */
function mailCode(address: string): void {
  if (address.endsWith(kUndeliverable)) throw refusal(VessikError.UserAccountUndeliverableEmailAddress);
  if (!sendAuthCode(address)) throw refusal(VessikError.ExceededRateLimit);
}

function requestAuthCode({ body }: Request): void {
  const address = checkAddress(body?.login?.id);
  // The context decides between two kinds of mail: 'VERIFY' sends a link to follow, anything else
  // a code to type in. Only the link is refused for an address that is verified already.
  if (body.context !== 'VERIFY') return mailCode(address);
  if (address.endsWith(kUndeliverable)) throw refusal(VessikError.UserAccountUndeliverableEmailAddress);
  if (identities.identityAt(address)?.email?.verified) throw refusal(VessikError.UserAccountEmailAlreadyVerified);
  if (!sendLink(address)) throw refusal(VessikError.ExceededRateLimit);
}

/**
 * Two proofs have to name the same player: the install credentials and the old token. The token
 * comes in the body, because publicRoute refuses the header, so it is dressed up as a header for
 * playerOf.
 */
function refresh(request: Request) {
  const identity = installedFor(request);
  const player = playerOf({ headers: { authorization: request.body.token } });
  if (!player || player.id !== identity.playerId) throw refusal(VessikError.InvalidAccountCredentials);
  return identities.payloadOf(identity, player);
}

/**
 * The player is looked up anew at each read and each change, not once when the panel is built. The
 * name has to belong to an existing player.
 */
const addressOf = (name: string) =>
  choice(
    addressKinds,
    () => addressKindOf(playerCalled(name)!),
    kind => setAddressKind(playerCalled(name)!, kind),
  );

const kApp = 'vessik/v2/app/:app';

export default service({
  title: 'Identity',
  routes: {
    [`POST ${kApp}/account/create`]: route(create),
    [`POST ${kApp}/account/recover`]: route(recover),
    [`PUT ${kApp}/account/attach`]: installationRoute(attach),

    [`PUT ${kApp}/account/info`]: route(({ body }) => {
      const { identity } = prove(body?.login);
      if (!identity) throw refusal(VessikError.UserAccountNotFound);
      const player = playerOfIdentity(identity);
      // Spreading undefined adds nothing, so an identity without a player gets an answer that has
      // no game_account key at all.
      return { user_account: { id: identity.id }, ...(player && { game_account: identities.gameAccountOf(player) }) };
    }),

    [`PUT ${kApp}/user_account/exists`]: route(({ body }) => {
      const identity = identities.identityAt(checkAddress(body?.login?.id));
      // A mailed code works for any known address, a password only where one is set. An unknown
      // address gets no options.
      const recovery_options = [Type.EmailAuthcode, ...(identity?.password ? [Type.EmailPassword] : [])];
      return identity ? { user_account_exists: true, recovery_options } : { user_account_exists: false };
    }),

    [`POST ${kApp}/accounts`]: route(({ body }) =>
      ((body?.logins ?? []) as Login[]).flatMap(({ id }) => {
        const identity = identities.identityAt(id ?? '');
        const player = identity && playerOfIdentity(identity);
        // Logins that lead to no player are left out, so the answer can be shorter than the list
        // asked for and cannot be matched by position.
        return player ? [identities.gameAccountOf(player)] : [];
      }),
    ),

    [`PUT ${kApp}/user_account/email/update`]: installationRoute(updateEmail),
    [`POST ${kApp}/user_account/email/confirm_update`]: installationRoute(confirmEmail),
    'POST vessik/v3/app/:app/auth_code/request': publicRoute(requestAuthCode),
    [`POST ${kApp}/token/refresh/v2`]: publicRoute(refresh),

    [`GET ${kApp}/account/:id/facebook_plid`]: route(({ params }) => {
      // The :id is compared with the player's plid, not with the identity's own id. The answer is
      // null both for an unknown player and for one without Facebook.
      const identity = identities.findIdentity(known => String(playerOfIdentity(known)?.plid) === params.id);
      return identity?.facebook ?? null;
    }),

    /** What a player has to solve before an unknown address becomes an account. */
    'GET vessik/challenge': () => makeChallenge(),
  },
  switches: {
    'Maya’s address': addressOf('Maya'),
    'Greta’s address': addressOf('Greta'),
    'Follow the link': action(followLink),
  },
});
