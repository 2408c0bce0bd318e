import { isObject } from '@/core/utils/isObject';

/** Trophies for having reached something, such as points in a game. */
export interface ThresholdTrophies {
  readonly threshold: number;
  readonly trophies: number;
}

/** Trophies for a game that has ended. */
export interface EndOfGameTrophies {
  readonly completed_trophies: number;
  readonly win_trophies: number;
}

/** What was earned. Its form depends on the source. */
export type TrophyInfo = number | readonly ThresholdTrophies[] | EndOfGameTrophies | { readonly trophies: number };

const isThreshold = (entry: unknown): entry is ThresholdTrophies =>
  isObject(entry) && Number.isFinite(entry['threshold']) && Number.isFinite(entry['trophies']);

/** Entries of another form are left out. */
export const thresholdsIn = (list: unknown): readonly ThresholdTrophies[] =>
  Array.isArray(list) ? list.filter(isThreshold) : [];

export const endOfGameTrophiesIn = (entry: unknown): EndOfGameTrophies => {
  const { completed_trophies, win_trophies } = isObject(entry) ? entry : {};
  return { completed_trophies: Number(completed_trophies) || 0, win_trophies: Number(win_trophies) || 0 };
};

/** Trophies for beating a bot. */
export interface BotTrophies {
  /** Among the bots of all ladders. */
  readonly index: number;
  readonly trophies: number;
}
export const botTrophiesIn = (list: unknown): readonly BotTrophies[] =>
  Array.isArray(list)
    ? list.filter(
        (entry): entry is BotTrophies =>
          isObject(entry) && Number.isFinite(entry['index']) && Number.isFinite(entry['trophies']),
      )
    : [];
