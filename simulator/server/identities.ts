import { platformAccounts, socialAccounts, socialFriends } from '../device/socialAccounts';
import { sign, tokenOf } from './accounts';
import { daysAgo, players, type Player } from './players';
import { memory, now } from './service';

/** A person's account across the maker's games. */
export type Identity = {
  readonly id: string;
  name: string;
  email?: { id: string; verified: boolean };
  password?: string;
  /** Ids at the social network and at the platform. */
  facebook?: string;
  apple?: string;
  /** On the game server; nothing for players who have only played the maker's other games. */
  playerId?: number;
};

/** Everybody's, where there is one. */
export const kPassword = 'wordsmith';

/** At the social network, of those who play on other phones. */
const friendId = (playerId: number) => socialFriends.find(({ id }) => id === String(5000 + playerId))?.id;

const idNamed = (accounts: readonly { id: string; name: string }[], name: string) =>
  accounts.find(account => account.name === name)?.id;

/** Everybody signs in by e-mail; the first three have a password. Noor knows only the maker's other games. */
const identities = memory((): Identity[] => [
  ...players.now.map(({ id, name, called, email }, index) => ({
    id: `identity-${id}`,
    name,
    email: { id: email, verified: true },
    ...(index < 3 && { password: kPassword }),
    facebook: idNamed(socialAccounts, called) ?? friendId(id),
    apple: idNamed(platformAccounts, called),
    playerId: id,
  })),
  { id: 'identity-noor', name: 'Noor', email: { id: 'noor@lorimo.test', verified: true } },
]);

export const findIdentity = (test: (identity: Identity) => boolean): Identity | undefined => identities.now.find(test);
export const identityOf = (player: Pick<Player, 'id'>): Identity | undefined =>
  findIdentity(({ playerId }) => playerId === player.id);

const sameAddress = (a: string | undefined, b: string) => a?.toLowerCase() === b.toLowerCase();
export const identityAt = (address: string): Identity | undefined =>
  findIdentity(({ email }) => sameAddress(email?.id, address));

const picturesOfNewPlayers = ['hana', 'rosa', 'noor', 'kofi', 'marta'];

/** Gives an identity its player on the game server. */
export function beginToPlay(identity: Identity): Player {
  const id = Math.max(...players.now.map(player => player.id)) + 1;
  const handle = identity.name.toLowerCase();
  const picture = picturesOfNewPlayers.includes(handle) ? handle : picturesOfNewPlayers[id % 5];
  const player: Player = {
    id,
    plid: 9000 + id,
    name: identity.name,
    called: identity.name,
    firstName: identity.name,
    lastName: '',
    email: identity.email?.id ?? '',
    picture: `player_${picture}.webp`,
    level: 1,
    since: daysAgo(0),
  };
  players.now.push(player);
  identity.playerId = id;
  return player;
}

export function createIdentity(known: Omit<Identity, 'id' | 'playerId'>): Identity {
  const identity = { ...known, id: `identity-${identities.now.length + 1000}` };
  identities.now.push(identity);
  return identity;
}

const kMonthInSeconds = 30 * 24 * 3600;
let issued = 0;

/** What the identity service tells of an account. */
export function payloadOf(identity: Identity, player: Player) {
  const issuedAt = Math.floor(now() / 1000);
  return {
    user_account: {
      id: identity.id,
      name: identity.name,
      email: identity.email,
      ...(identity.facebook && { facebook: { id: identity.facebook } }),
      ...(identity.apple && { siwa: { id: identity.apple } }),
      ...(identity.password && { password: { set: true } }),
    },
    game_account: gameAccountOf(player),
    vessik_token: {
      auth_context: ['simulator'],
      issued_at: String(issuedAt),
      expires_at: String(issuedAt + kMonthInSeconds),
      token: `${tokenOf(player)}.${++issued}`,
    },
    install_credentials: installCredentialsOf(player),
  };
}

export const gameAccountOf = (player: Player) => ({
  active: true,
  app_id: 'lorimo',
  player_id: String(player.plid),
  logins: [],
});

/** What the game server issues to a player's device, and the identity service accepts from it. */
export const installCredentialsOf = (player: Pick<Player, 'id'>) => ({
  id: `install-${player.id}`,
  secret: sign(`install ${player.id}`),
});
