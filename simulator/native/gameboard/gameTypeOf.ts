/*
 * Derives the type of a game from its create type by trying patterns in order.
 */
import { GameType } from '@/core/bridge/GameType';

/** By what the way of creation begins with. */
const gameTypes: readonly (readonly [RegExp, GameType])[] = [
  [/solo_?(series|challenge)/i, GameType.SoloSeries],
  [/daily_?challenge/i, GameType.DailyChallenge],
  [/word_?rivals/i, GameType.WordRivals],
  [/lightning_?round/i, GameType.LightningRound],
  [/lightning_?duel/i, GameType.LightningDuel],
  [/quick_?play_?event/i, GameType.UnknownQPE],
  [/^fast/i, GameType.FastPlay],
];

/**
 * The first match wins, and without one the game is Classic, also when the type is undefined. Only
 * the last pattern is tied to the start: "fast_x" is FastPlay, "x_fast" is Classic.
 */
export const gameTypeOf = (createType = ''): GameType =>
  gameTypes.find(([pattern]) => pattern.test(createType))?.[1] ?? GameType.Classic;

export const isOfRivals = ({ create_type }: { readonly create_type?: string }): boolean =>
  gameTypeOf(create_type) === GameType.WordRivals;
