import { clubFolk } from './clubs/clubFolk';
import { bots, crowd, people, strangers, type Person } from './people';
import { memory, now } from './service';
import { currentWorld } from './worlds';

/** A player as the services know them; each service keeps what is its own. */
export type Player = {
  readonly id: number;
  /** The player's id on the network-account server; 0 for players of old, who have none. */
  readonly plid: number;
  /** The username, which the panel can change. */
  name: string;
  /** The name with which they came into the world: the panel and its switches keep to it. */
  readonly called: string;
  firstName: string;
  lastName: string;
  /** In the profile. The identity service keeps one of its own. */
  email: string;
  /** A file in `pictures/`, or nothing. */
  picture: string;
  level: number;
  /** ISO time at which the account was made. */
  since: string;
  /** Days since the player came back after a long pause. */
  returned?: number;
  /** Days for which the player had been away when the scenario began; 0 for players who were here. */
  readonly away?: number;
  /** Besides English. */
  readonly plays?: Person['plays'];
};

const kDay = 86_400_000;
export const daysAgo = (days: number) => new Date(now() - days * kDay).toISOString();

const playerOf = ({ id, name, level, since, joined, ...more }: Person): Player => {
  const {
    firstName = name,
    lastName = '',
    hasAccount = true,
    handle = '',
    hasPicture = true,
    returned,
    away,
    plays,
  } = more;
  return {
    id,
    plid: hasAccount ? 9000 + id : 0,
    name,
    called: name,
    firstName,
    lastName,
    email: `${handle || `player${id}`}@lorimo.test`,
    picture: handle && hasPicture ? `player_${handle}.webp` : '',
    level,
    since: joined === undefined ? since : daysAgo(joined),
    returned,
    away,
    plays,
  };
};

/** The people of the simulated world. Maya holds the first device, Greta the second. */
export const players = memory(scenario =>
  people.map(playerOf).map(known => (scenario === 'newcomer' ? { ...known, level: 1 } : known)),
);

/** Maya's other friends come and go together. */
export const isCrowdThere = (): boolean => players.now.some(({ id }) => id === crowd[0]!.id);

export function bringCrowd(isThere: boolean): void {
  if (isThere === isCrowdThere()) return;
  if (isThere) players.now.push(...crowd.map(playerOf));
  else players.now.splice(players.now.length - crowd.length);
}

/** They sign in nowhere, and play whenever somebody asks. */
const automata = [...bots, ...strangers, ...clubFolk].map(playerOf);
const automataById = new Map(automata.map(player => [player.id, player]));
const automataByAccount = new Map(automata.map(player => [player.plid, player]));

export const isAutomaton = ({ id }: Player): boolean => automataById.has(id);

/** By their username, in which capitals do not matter. */
export const playerByName = (name = ''): Player | undefined =>
  [...players.now, ...automata].find(known => known.name.toLowerCase() === name.toLowerCase());

/** The player whom the panel calls so, whatever their username is by now. */
export const playerCalled = (called: string): Player | undefined =>
  [...players.now, ...automata].find(known => known.called === called);

export const playerById = (id: number | string): Player | undefined =>
  players.now.find(known => known.id === Number(id)) ?? automataById.get(Number(id));

/** The address of a player's picture; an empty text for none. */
export const pictureOf = ({ picture }: Player): string =>
  picture && `http://${currentWorld().host}/api/pictures/${picture}`;

export const playerByAccount = (plid: number): Player | undefined =>
  players.now.find(known => known.plid > 0 && known.plid === plid) ?? automataByAccount.get(plid);
