import { count, countFlow } from '@/core/analytics/count';
import type { CountWords } from '@/core/analytics/CountRecord';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import type { ChallengeGoalType } from '@/core/catalogue/ChallengeGoalType';
import { ChallengeType } from '@/core/catalogue/ChallengeType';
import { SeasonPassVIPUnlockFlowResult } from '@/features/season-pass';

/** The goals' own words. */
export const FeatureTaxonomy = {
  ftueFlow: 'ftue_flow',
  complete: 'complete',
  incomplete: 'incomplete',
  goalList: 'goal_list',
  deeplinkClicked: 'deeplink_clicked',
  completed: 'completed',
  autoClaimed: 'auto_claimed',
  levelUp: 'level_up',
  inlineGoals: 'inline_goals',
  revealed: 'revealed',
  premiumGoalDirect: 'premium_goal_direct',
  premiumGoalIndirect: 'premium_goal_indirect',
  purchaseSuccessful: 'purchase_successful',
  purchaseFailed: 'purchase_failed',
  purchaseCancelled: 'purchase_cancelled',
} as const;

const words = FeatureTaxonomy;
type GoalType = ChallengeGoalType | undefined;
type Amount = number | undefined;

const prefixes: Partial<Record<ChallengeType, string>> = {
  [ChallengeType.PersonalDailyGoal]: 'Daily&',
  [ChallengeType.PersonalPremiumDailyGoal]: 'PremiumDaily&',
  [ChallengeType.PersonalDooberEvent]: 'Doober&',
  [ChallengeType.PersonalSoloChallenge]: 'Solo&',
  [ChallengeType.PersonalWeeklyChallenge]: 'Weekly&',
  [ChallengeType.PersonalExtWeeklyChallenge]: 'ExtendedChainWeekly&',
  [ChallengeType.PersonalWeekendChallenge]: 'Weekend&',
  [ChallengeType.PersonalSeasonalChallenge]: 'Season&',
};

/** What kind of goal it is: "Daily&words_played". A goal that is not found reads "Daily&undefined". */
export const typeConverter = (challengeType: ChallengeType | undefined, goalType: GoalType): string =>
  `${(challengeType && prefixes[challengeType]) ?? 'Unknown&'}${goalType}`;

const textOf = (amount: Amount): string | undefined => (amount === undefined ? undefined : String(amount));

const countInList = (record: CountWords) => countFlow({ kingdom: words.goalList, ...record });
const countOnHome = (record: CountWords) => countFlow({ kingdom: Taxonomy.gamesList, ...record });

const purchaseWords: Partial<Record<SeasonPassVIPUnlockFlowResult, string>> = {
  [SeasonPassVIPUnlockFlowResult.Success]: words.purchaseSuccessful,
  [SeasonPassVIPUnlockFlowResult.Failure]: words.purchaseFailed,
};

/**
 * Counts what players do with their goals. Points are those that the goal pays, season progress is
 * `progressForTaxonomy` of the season.
 */
export class PersonalGoalsTaxonomy {
  static trackPglButtonClicked = (hasBadge: boolean, isFromFTUE = false) =>
    countOnHome({
      phylum: words.goalList,
      class: isFromFTUE ? words.ftueFlow : Taxonomy.clicked,
      family: hasBadge ? words.complete : words.incomplete,
    });

  static trackGamesListFTUEViewed = () => countOnHome({ phylum: words.ftueFlow, class: Taxonomy.viewed });
  static trackGamesListFTUEClicked = () => countOnHome({ phylum: words.ftueFlow, class: Taxonomy.clicked });

  static trackGameboardClaimButtonClicked = (
    challengeType: ChallengeType,
    goalType: GoalType,
    goalIndex: number,
    seasonProgress: Amount,
    points: Amount,
    seasonGoal: Amount,
  ) =>
    countFlow({
      kingdom: Taxonomy.gameboard,
      phylum: `goclaim_${typeConverter(challengeType, goalType)}`,
      class: Taxonomy.clicked,
      family: textOf(seasonProgress),
      genus: textOf(goalIndex),
      value: points,
      attribute: textOf(seasonGoal),
    });

  /** The link is what `DailyGoalsLinkHelper` answers, as JSON. */
  static trackGoClicked = (
    challengeType: ChallengeType,
    goalType: GoalType,
    goalIndex: number,
    link: string,
    goalValue: Amount,
    points: Amount,
  ) =>
    countInList({
      phylum: typeConverter(challengeType, goalType),
      class: words.deeplinkClicked,
      family: link,
      genus: textOf(goalIndex),
      value: points,
      attribute: textOf(goalValue),
    });

  static trackClaimClicked = (
    challengeType: ChallengeType,
    goalType: GoalType,
    goalIndex: number,
    seasonProgress: Amount,
    points: Amount,
    challengeId: number,
  ) =>
    countInList({
      phylum: typeConverter(challengeType, goalType),
      class: Taxonomy.claimed,
      family: String(seasonProgress),
      genus: textOf(goalIndex),
      value: points,
      attribute: textOf(challengeId),
    });

  static trackGoalCompleted = (
    challengeType: ChallengeType | undefined,
    goalType: GoalType,
    goalIndex: Amount,
    seasonProgress: Amount,
    points: Amount,
    challengeId: Amount,
  ) =>
    count({
      counter: words.goalList,
      kingdom: words.completed,
      phylum: typeConverter(challengeType, goalType),
      family: String(seasonProgress),
      genus: String(goalIndex ?? -1),
      value: points,
      attribute: textOf(challengeId),
    });

  static trackMysteryBoxClicked = (isAutoClaimed: boolean, packageIdentifier: string) =>
    countInList({
      phylum: words.levelUp,
      class: isAutoClaimed ? words.autoClaimed : Taxonomy.claimed,
      family: packageIdentifier,
    });

  /** A notice about a goal was pressed, or only shown. */
  static trackInlineCtaClicked = (
    isClicked: boolean,
    challengeType: ChallengeType | undefined,
    goalType: GoalType,
    goalIndex: Amount,
  ) =>
    count({
      counter: words.inlineGoals,
      kingdom: words.goalList,
      phylum: typeConverter(challengeType, goalType),
      class: isClicked ? Taxonomy.clicked : Taxonomy.viewed,
      genus: String(goalIndex ?? -1),
    });

  static trackGoalCellClicked = (
    challengeType: ChallengeType,
    goalType: GoalType,
    goalIndex: number,
    points: Amount,
    challengeId: number,
    lock: typeof Taxonomy.locked | typeof Taxonomy.unlocked,
  ) =>
    countInList({
      phylum: typeConverter(challengeType, goalType),
      class: Taxonomy.clicked,
      family: lock,
      genus: textOf(goalIndex),
      value: points,
      attribute: textOf(challengeId),
    });

  /** Indirectly: another premium goal was pressed, and this one came along. */
  static trackPremiumGoalRevealed = (
    challengeType: ChallengeType,
    goalType: GoalType,
    goalIndex: number,
    points: Amount,
    challengeId: number,
    isIndirect: boolean,
  ) =>
    countInList({
      phylum: typeConverter(challengeType, goalType),
      class: words.revealed,
      family: isIndirect ? words.premiumGoalIndirect : words.premiumGoalDirect,
      genus: textOf(goalIndex),
      value: points,
      attribute: textOf(challengeId),
    });

  static trackPremiumGoalPurchaseFlowResult = (
    challengeType: ChallengeType,
    goalType: GoalType,
    goalIndex: number,
    points: Amount,
    challengeId: number,
    result: SeasonPassVIPUnlockFlowResult,
  ) =>
    countInList({
      phylum: typeConverter(challengeType, goalType),
      class: Taxonomy.clicked,
      family: purchaseWords[result] ?? words.purchaseCancelled,
      genus: textOf(goalIndex),
      value: points,
      attribute: textOf(challengeId),
    });

  static trackInfoButtonClicked = () => countInList({ phylum: Taxonomy.info, class: Taxonomy.clicked });

  static trackNotificationScheduled = (type: string) =>
    countInList({ phylum: Taxonomy.localNotif, class: Taxonomy.scheduled, family: type });

  static trackNotificationClicked = (type: string) =>
    countInList({ phylum: Taxonomy.localNotif, class: Taxonomy.clicked, family: type });

  /** The bar has shown something else than the server then said. */
  static trackInconsistentProgress = (shown: number, refreshed: number, challengeId: number) =>
    countInList({
      phylum: 'inconsistent_progress',
      family: textOf(shown),
      genus: textOf(refreshed),
      attribute: textOf(challengeId),
    });
}
