import { validateEmail } from '@/core/utils/texts';
import {
  VantrelIdentityLoginType as Type,
  type VantrelIdentityLogin as Login,
} from '@/net/identity/VantrelIdentityLogin';
import { VessikError, type VessikErrorData } from '@/net/identity/VessikError';
import { platformAccounts, socialAccounts, socialTokenOf, type SocialAccount } from '../device/socialAccounts';
import { playerOf } from './accounts';
import { isAuthCodeRight } from './authCodes';
import { findIdentity, identityAt, identityOf, type Identity } from './identities';
import { answer, refuse, type Answer } from './service';

/** A refusal as the identity service words it. */
export const refusal = (
  { category, statusCode: status }: VessikError,
  data: Omit<VessikErrorData, 'category'> = {},
): Answer =>
  answer({ error_data: { category, message: category, ...data } }, { status, headers: { 'request-id': 'simulated' } });

/** What a sign-in proves: an existing identity, or what a new one begins with. */
type Proof = { readonly identity?: Identity; readonly newcomer: Omit<Identity, 'id' | 'playerId'> };

export const checkAddress = (address: string | undefined): string => {
  if (!address || !validateEmail(address)) throw refusal(VessikError.InvalidEmailAddress);
  return address;
};

/** `kim.lee@…` is Kim. */
export const newcomerAt = (address: string, verified: boolean): Proof['newcomer'] => {
  const [handle = ''] = address.split(/[.@]/);
  return { name: handle.charAt(0).toUpperCase() + handle.slice(1), email: { id: address, verified } };
};

const newcomerOf = ({ name, email }: SocialAccount) => ({
  name,
  ...(!identityAt(email) && { email: { id: email, verified: true } }),
});

const proofs: Partial<Record<Type, (login: Login) => Proof>> = {
  [Type.EmailAuthcode]({ id, secret }) {
    const address = checkAddress(id);
    if (!isAuthCodeRight(address, secret)) throw refusal(VessikError.CodeInvalid);
    return { identity: identityAt(address), newcomer: newcomerAt(address, true) };
  },
  [Type.EmailPassword]({ id, secret }) {
    const address = checkAddress(id);
    const identity = identityAt(address);
    if (!identity?.password || identity.password !== secret) throw refusal(VessikError.PasswordInvalid);
    return { identity, newcomer: newcomerAt(address, true) };
  },
  [Type.FB]({ id, secret }) {
    const account = socialAccounts.find(known => known.id === id);
    if (!account || secret !== socialTokenOf(account.id)) throw refusal(VessikError.InvalidAccountCredentials);
    const identity = findIdentity(({ facebook }) => facebook === id);
    return { identity, newcomer: { ...newcomerOf(account), facebook: id } };
  },
  /** The token issuer wraps the code that the platform gave to the device. */
  [Type.SIWA]({ secret }) {
    const id = /^issued for (apple-\d+)/.exec(secret ?? '')?.[1];
    const account = platformAccounts.find(known => known.id === id);
    if (!account) throw refusal(VessikError.InvalidAccountCredentials);
    const identity = findIdentity(({ apple }) => apple === id);
    return { identity, newcomer: { ...newcomerOf(account), apple: id } };
  },
  [Type.SSO]({ secret }) {
    const player = playerOf({ headers: { authorization: secret } });
    const identity = player && identityOf(player);
    if (!identity) throw refusal(VessikError.InvalidAccountCredentials);
    return { identity, newcomer: identity };
  },
};

/** Throws the refusal of a login that proves nothing. */
export function prove(login: Login | undefined): Proof {
  const proof = login && proofs[login.type];
  if (!proof) throw refuse(400, { message: `This login proves nothing: ${login?.type}` });
  return proof(login);
}
