import { memory, now } from './service';

/** A player as the services know them; each service keeps what is its own. */
export type Player = {
  readonly id: number;
  /** The player's id on the network-account server. */
  readonly plid: number;
  name: string;
  email: string;
  /** A file in `pictures/`. */
  picture: string;
  level: number;
  /** ISO date on which the account was made. */
  since: string;
};

const player = (id: number, name: string, handle: string, level: number, since: string): Player => ({
  id,
  plid: 9000 + id,
  name,
  email: `${handle}@lorimo.test`,
  picture: `player_${handle}.webp`,
  level,
  since,
});

const lastWeek = () => new Date(now() - 5 * 86_400_000).toISOString().slice(0, 10);

/** The people of the simulated world. Maya holds the first device, Greta the second. */
export const players = memory(scenario =>
  [
    player(101, 'Maya', 'maya', 24, '2019-03-04'),
    player(102, 'Greta', 'greta', 31, '2018-11-20'),
    player(103, 'Leo', 'leo', 7, '2025-06-01'),
    player(104, 'Amina', 'amina', 18, '2021-01-15'),
    player(105, 'Tomás', 'tomas', 12, '2023-09-08'),
    player(106, 'Inês', 'ines', 15, '2022-05-30'),
    player(107, 'Suki', 'suki', 40, '2017-02-11'),
    // The game server keeps these out.
    player(108, 'Anton', 'anton', 9, '2024-07-19'),
    player(109, 'Elif', 'elif', 11, '2023-04-02'),
    player(110, 'Pierre', 'pierre', 16, '2022-12-24'),
    player(111, 'Kofi', 'kofi', 1, lastWeek()),
  ].map(known => (scenario === 'newcomer' ? { ...known, level: 1 } : known)),
);

export const playerById = (id: number | string): Player | undefined =>
  players.now.find(known => known.id === Number(id));
