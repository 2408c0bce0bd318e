import { GameType } from '@/core/bridge/GameType';

/** The kinds of game in which upgrades are sold: as the app names them, and as the servers' tables do. */
const gameModes = {
  [GameType.Classic]: { name: 'classic', key: 'classic' },
  [GameType.SoloSeries]: { name: 'soloChallenge', key: 'solo_challenge' },
  [GameType.DailyChallenge]: { name: 'dailyWordPlay', key: 'daily_word_play' },
} as const;

export type GameMode = (typeof gameModes)[keyof typeof gameModes];

/** A table of the servers, with a value for some modes. */
export type ByMode<Value> = Readonly<Partial<Record<GameMode['key'], Value>>>;

/** Nothing for all other kinds of game. */
export const modeOf = (gameType: GameType | undefined): GameMode | undefined =>
  gameType && Object.hasOwn(gameModes, gameType) ? gameModes[gameType as keyof typeof gameModes] : undefined;

/** The table's entry for such a game, where there is one. */
export function entryFor<Value>(gameType: GameType | undefined, table: ByMode<Value> | undefined): Value | undefined {
  const mode = modeOf(gameType);
  return mode && table?.[mode.key];
}
