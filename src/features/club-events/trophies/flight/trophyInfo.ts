/*
 * Turns a trophy source and its loosely typed info into a list of awards, and derives two parallel
 * lists from it: the texts and the counter's running totals. Both pass through the same filter, so
 * an index means the same award in either list. The boost is rounded for each award by itself, not
 * on the sum, which keeps the extra in a text equal to what the counter adds for it.
 */
import { sprintf } from '@/core/text/sprintf';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { isObject } from '@/core/utils/isObject';
import { TrophySourcesType } from '@/features/clubs';
import { thresholdsIn, type TrophyInfo } from '../models/awards';
import '../texts/trophyTexts';

/** What stands over the trophies of one award, line by line. */
export interface TrophyInfoText {
  /** What they are for. */
  readonly source?: string | undefined;
  /**
   * Tells the count before the boost; the extra stands apart in the boost line.
   */
  readonly description: string;
  /** What the club's boost adds. */
  readonly boost?: string | undefined;
}

/**
 * Shared goals give no source, so their text has no such line.
 */
interface Award {
  readonly source?: string;
  readonly trophies: number;
}

/**
 * Functions rather than strings, so that a text is looked up when it is needed and not while the
 * module loads.
 */
const singleSources: Partial<Record<TrophySourcesType, () => string>> = {
  [TrophySourcesType.TrophySourceWatchToEarn]: () => loc('guilds_trophy_source_watch_to_earn'),
  [TrophySourcesType.TrophySourceSoloChallengeGameDefeatBot]: () => loc('guilds_trophy_source_bot_defeat'),
  [TrophySourcesType.TrophySourceDailyPuzzle]: () => loc('guilds_trophy_source_daily_puzzle_complete'),
};

const thresholdAwards = (template: string, info: unknown): readonly Award[] =>
  thresholdsIn(info).map(({ threshold, trophies }) => ({ source: sprintf(template, numberText(threshold)), trophies }));

function awardsOf(sourceType: TrophySourcesType, info: unknown): readonly Award[] {
  // A missing field, NaN or info that is no object counts as 0, which the filter later drops. A
  // numeric string such as '5' still counts as 5.
  const amountOf = (name: string) => (isObject(info) && Number(info[name])) || 0;
  switch (sourceType) {
    case TrophySourcesType.TrophySourceClassicGameCumulativeScore:
      return thresholdAwards(loc('guilds_trophy_source_classic_game_cumulative_score'), info);
    case TrophySourcesType.TrophySourceSoloChallengeGameCumulativeMasteryStars:
      return thresholdAwards(loc('guilds_trophy_source_solo_challenge_game_mastery_score'), info);
    case TrophySourcesType.TrophySourceClassicEndOfGame:
      return [
        { source: loc('guilds_trophy_source_classic_end_of_game_complete'), trophies: amountOf('completed_trophies') },
        { source: loc('guilds_trophy_source_classic_end_of_game_won'), trophies: amountOf('win_trophies') },
      ];
    case TrophySourcesType.TrophySourceSharedGoals:
      // Info that is no number becomes NaN here. NaN > 0 is false, so the filter removes the
      // award.
      return [{ trophies: Number(info) }];
    default: {
      const source = singleSources[sourceType]?.();
      // Takes both forms: { trophies: 4 } gives 4 through the field, and a bare 4 falls through to
      // Number(info). A source that is not in the table gives no award at all.
      return source === undefined ? [] : [{ source, trophies: amountOf('trophies') || Number(info) }];
    }
  }
}

/** The board may send anything. */
const validAwardsOf = (sourceType: TrophySourcesType, info: TrophyInfo): readonly Award[] =>
  awardsOf(sourceType, info).filter(({ trophies }) => trophies > 0);

/** What the club gets for them. The server gives no halves. */
const boosted = (trophies: number, factor: number): number => Math.round(trophies * factor);

/** One entry for each award, in the order in which they fly. */
export const getTrophyInfoTexts = (
  sourceType: TrophySourcesType,
  info: TrophyInfo,
  factor: number,
): readonly TrophyInfoText[] =>
  validAwardsOf(sourceType, info).map(({ source, trophies }) => {
    // Taken from the rounded result: 3 trophies at 1.5 become 5, so the line says 2. A factor of 1
    // leaves 0 and no boost line.
    const extra = boosted(trophies, factor) - trophies;
    return {
      source,
      description: sprintf(loc('guilds_trophy_source_reward_description', { count: trophies }), trophies),
      boost: extra > 0 ? sprintf(loc('guilds_trophy_source_reward_boost_description'), extra) : undefined,
    };
  });

/** What the counter shows after each of them. */
export function getCumulativeTrophyCounts(
  sourceType: TrophySourcesType,
  info: TrophyInfo,
  start: number,
  factor: number,
): readonly number[] {
  // Carried from one award to the next, so the mapping has to run in flying order.
  let total = start;
  return validAwardsOf(sourceType, info).map(({ trophies }) => (total += boosted(trophies, factor)));
}
