import { memory } from '../service';
import { isOver, type Game } from '../games/games';

/** A game of word rivals. Its moves and tiles stand in the game itself. */
export type RivalGame = {
  readonly game: Game;
  /** In milliseconds, as all times here. */
  readonly matchedAt: number;
  /** Players who have never played word rivals before. */
  readonly newcomers: readonly number[];
  /** Who has begun and paid, and when. */
  readonly startedAt: Map<number, number>;
  /** When the time for the turn or the tile is over; nothing while the clock does not run. */
  deadline?: number | undefined;
  endedAt?: number;
  /** The one that the server plays. */
  readonly simulated?: Simulated | undefined;
};

type Simulated = {
  readonly id: number;
  /** When the rival has found a word or chosen a tile, and for which moves that holds. */
  actsAt: number;
  sees?: Game['moves'];
};

export const rivalGames = memory((): { all: readonly RivalGame[] } => ({ all: [] }));

export const rivalGameOf = ({ id }: Pick<Game, 'id'>): RivalGame | undefined =>
  rivalGames.now.all.find(({ game }) => game.id === id);

export const isRunning = ({ game, endedAt }: RivalGame): boolean => endedAt === undefined && !isOver(game);

/** The one game in which somebody can be. */
export const runningGameOf = ({ id }: { readonly id: number }): RivalGame | undefined =>
  rivalGames.now.all.find(rival => isRunning(rival) && rival.game.playerIds.includes(id));
