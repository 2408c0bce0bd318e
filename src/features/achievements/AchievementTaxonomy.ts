/*
 * Turns what players do with achievements, and what goes wrong when they claim, into analytics
 * records. The methods keep no state: they put their arguments into the fixed words of a record
 * and send it at once. Nearly everything goes through countAchievement, which adds the common
 * counter, while the click on the home bar goes to countFlow and the claim of level rewards to
 * count under a counter of its own. Small helpers turn numbers into text and leave out words whose
 * value is unknown.
 */
import { count, countFlow } from '@/core/analytics/count';
import type { CountWords } from '@/core/analytics/CountRecord';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import type { AchievementCardModel } from './models/AchievementCardModel';
import type { AchievementCategory } from './models/AchievementCategory';

/**
 * The values are what is sent, the keys are only for the code. Renaming a key is harmless once its
 * uses follow, but changing a value splits the numbers gathered under it from those that come
 * later.
 */
export const FeatureTaxonomy = {
  achievement: 'achievement',
  achievementBackfillError: 'backfill_claim_error',
  achievementCard: 'achievement_card',
  achievementClaimError: 'achievement_claim_error',
  achievementCompletionFTUE: 'achievement_completion_ftue',
  achievementLevelUp: 'achievement_level_up',
  backfill: 'backfill',
  backgroundClaim: 'background_claim',
  badged: 'badged',
  completion: 'completion',
  friendProfile: 'friend_profile',
  great: 'great',
  introduction: 'introduction',
  level: 'level',
  levelCompletion: 'level_completion',
  levelup: 'levelup',
  list: 'list',
  map: 'map',
  mapView: 'map_view',
  missedWhirra: 'missed_whirra',
  newUser: 'new_user_ftue',
  rewardClick: 'reward_click',
} as const;

const words = FeatureTaxonomy;
type Ids = readonly (number | string)[];
type Level = number | null | undefined;

/**
 * The record is spread after the counter, so a caller that brings its own counter would replace
 * the common one.
 */
const countAchievement = (record: CountWords): void => count({ counter: words.achievement, ...record });
/**
 * Several ids share one word of a record: [3, 7] becomes "3, 7", and an empty list an empty
 * string.
 */
const joined = (ids: Ids): string => ids.join(', ');
/** As the family of a record, where the level may be unknown. */
const familyOf = (level: Level) => (level == null ? {} : { family: String(level) });
/**
 * Without an id the word genus is absent from the record instead of reading "null". An id of 0 is
 * kept, since the test is for null and undefined alone.
 */
const stepOf = (achievementId: number | null | undefined) =>
  achievementId == null ? {} : { genus: String(achievementId) };

/** What players do with achievements and levels. */
export class AchievementTaxonomy {
  /** On the bar of pages at the top of home. */
  static trackHomeBarClicked = (hasBadge: boolean) =>
    countFlow({
      kingdom: Taxonomy.gamesList,
      phylum: Taxonomy.achievements,
      class: Taxonomy.clicked,
      family: hasBadge && words.badged,
    });

  /**
   * The class holds the level here, whereas the errors of achievements hold achievement ids in
   * that place. The text of the error goes into attribute, apart from the words that group the
   * records.
   */
  static trackBackfillErrorWithClaimIds = (claimIds: Ids, level: number, error: string) =>
    countAchievement({
      kingdom: Taxonomy.debug,
      phylum: words.achievementBackfillError,
      class: String(level),
      family: joined(claimIds),
      attribute: error,
    });

  /**
   * Achievement ids and claim ids travel in separate words as two joined lists. Nothing here pairs
   * them up or compares their lengths, so any match between them rests on the order the caller
   * gives.
   */
  static trackClaimAchievementError = (achievementIds: Ids, claimIds: Ids, genus: string) =>
    countAchievement({
      kingdom: Taxonomy.debug,
      phylum: words.achievementClaimError,
      class: joined(achievementIds),
      family: joined(claimIds),
      genus,
    });

  static trackBackgroundClaimedAchievement = (achievementIds: Ids, claimIds: Ids, value: number) =>
    countAchievement({
      kingdom: Taxonomy.debug,
      phylum: words.backgroundClaim,
      class: joined(achievementIds),
      family: joined(claimIds),
      value,
    });

  static trackMissedWhirraMessage = (achievementId: number, tierIndex: number, value: number) =>
    countAchievement({
      kingdom: Taxonomy.debug,
      phylum: words.missedWhirra,
      class: String(achievementId),
      family: String(tierIndex),
      value,
    });

  /** Once for each tier of a player. */
  static trackTierCompleted = (achievementId: number, tierIndex: number) =>
    countAchievement({
      kingdom: words.completion,
      phylum: words.achievement,
      class: String(achievementId),
      family: String(tierIndex),
    });

  static trackProfileListClicked = (level: Level) =>
    countAchievement({
      kingdom: Taxonomy.profile,
      phylum: words.list,
      class: Taxonomy.click,
      ...familyOf(level),
    });

  /**
   * The chosen category itself is the phylum, so views are counted apart for each filter.
   */
  static trackAchievementListViewedWithFilter = (level: Level, category: AchievementCategory) =>
    countAchievement({ kingdom: words.list, phylum: category, class: Taxonomy.view, ...familyOf(level) });

  /**
   * Genus tells how far the tier has come, value what it asks for. A tier of index 2 with a score
   * of 30 out of 100, in achievement 15, gives genus "30", value 100 and attribute "2,15"; once
   * completed, the score gives way to the word for completed.
   */
  static trackAchievementListTierClicked = (level: Level, { achievement, achievementTier }: AchievementCardModel) =>
    countAchievement({
      kingdom: words.list,
      phylum: words.achievementCard,
      class: Taxonomy.view,
      ...familyOf(level),
      genus: achievementTier.isCompleted ? Taxonomy.completed : String(achievementTier.score),
      value: achievementTier.target_score,
      attribute: `${achievementTier.index},${achievement.id}`,
    });

  /**
   * The step is glued to the word for a view, so that every step is a class of its own. The
   * achievement is optional, and stepOf leaves it out when there is none.
   */
  static trackCompletionFTUEStepView = (level: Level, step: number, achievementId?: number | null) =>
    countAchievement({
      kingdom: Taxonomy.ftue,
      phylum: words.achievementCompletionFTUE,
      class: `${Taxonomy.view}${step}`,
      ...familyOf(level),
      ...stepOf(achievementId),
    });

  /**
   * Counterpart of the step view with the same phylum, family and genus, so the two can be set
   * side by side for a step. Only the class differs: step 2 gives "great2".
   */
  static trackCompletionFTUEContinue = (level: Level, step: number, achievementId?: number | null) =>
    countAchievement({
      kingdom: Taxonomy.ftue,
      phylum: words.achievementCompletionFTUE,
      class: `${words.great}${step}`,
      ...familyOf(level),
      ...stepOf(achievementId),
    });

  // Levels and their map

  static trackLevelUpDialogShown = (level: number) =>
    countAchievement({
      kingdom: words.level,
      phylum: words.completion,
      class: Taxonomy.view,
      family: String(level),
    });

  static trackLevelUpDialogGoToRewards = (level: Level) =>
    countAchievement({
      kingdom: words.map,
      phylum: words.levelCompletion,
      class: words.rewardClick,
      ...familyOf(level),
    });

  /**
   * Goes straight to count because it belongs to the counter of mystery boxes. With no packages
   * the spread of false adds nothing, so genus is missing rather than empty.
   */
  static trackAchievementRewardsClaim = (packageIds: Ids) =>
    count({
      counter: Taxonomy.mysteryBox,
      kingdom: Taxonomy.claim,
      phylum: words.achievement,
      class: words.achievementLevelUp,
      family: words.map,
      ...(packageIds.length > 0 && { genus: joined(packageIds) }),
    });

  /**
   * Shares its phylum with trackClaimAchievementError and is told apart by the genus "levelup".
   * The class is a level here and a list of achievement ids there, so a reader of these records
   * has to look at genus first.
   */
  static trackClaimLevelUpErrorWithClaimIds = (claimIds: Ids, level: number) =>
    countAchievement({
      kingdom: Taxonomy.debug,
      phylum: words.achievementClaimError,
      class: String(level),
      family: joined(claimIds),
      genus: words.levelup,
    });

  static trackAchievementMapShown = (level: Level) =>
    countAchievement({ kingdom: words.map, phylum: words.mapView, class: Taxonomy.view, ...familyOf(level) });

  /**
   * Two levels are sent: family is the player's own and may be missing, genus is that of the book
   * pressed. A player at 12 who presses book 15 gives "12" and "15".
   */
  static trackAchievementMapBookInfoClicked = (level: Level, bookLevel: number) =>
    countAchievement({
      kingdom: words.map,
      phylum: words.level,
      class: Taxonomy.click,
      ...familyOf(level),
      genus: String(bookLevel),
      value: 0,
    });

  static trackAchievementMapFacepileProfileClicked = (level: Level, value: number) =>
    countAchievement({
      kingdom: words.map,
      phylum: words.friendProfile,
      class: Taxonomy.click,
      ...familyOf(level),
      value,
    });

  /**
   * The caller names the introduction through phylum. This method and the two after it share that
   * shape, so one introduction should pass the same phylum to them all.
   */
  static trackAchievementFTUEViewed = (level: Level, phylum: string) =>
    countAchievement({ kingdom: Taxonomy.ftue, phylum, class: Taxonomy.view, ...familyOf(level) });

  /**
   * A caller may put its own word in place of the plain click, to tell several buttons of one
   * introduction apart.
   */
  static trackAchievementFTUEClicked = (level: Level, phylum: string, step: string = Taxonomy.click) =>
    countAchievement({ kingdom: Taxonomy.ftue, phylum, class: step, ...familyOf(level) });

  static trackAchievementFTUEPageShown = (level: Level, phylum: string, page: number) =>
    countAchievement({ kingdom: Taxonomy.ftue, phylum, class: `${Taxonomy.view}${page}`, ...familyOf(level) });
}
