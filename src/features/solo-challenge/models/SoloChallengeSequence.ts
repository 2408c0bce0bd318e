/*
 * Joins several ladders into one run and answers questions about it as a whole: which ladder is
 * open, where a goal stands among all goals, how many stars there are and which reward comes next.
 * Each ladder is wrapped in a `SoloChallenge`, and most answers are sums or searches over those
 * wrappers. Rewards, texts and looks come from a single challenge model instead, the sequence's
 * own or else the first ladder's. Nothing is stored beyond the models, so results follow their
 * changes.
 */
import { computed } from 'mobx';
import { isSecureAddress } from '@/core/build/isSecureAddress';
import { type LocaleMap, LocUtils } from '@/core/text/LocUtils';
import { sanitizeColor } from '@/core/utils/colours';
import { isObject } from '@/core/utils/isObject';
import type { ChallengeModel } from '@/features/challenges';
import type { GameModel } from '@/features/games';
import { getDeviceScaleFactor } from '@/ui/pictures/pictureSizes';
import { SoloChallengeColors } from '../featureColours';
import { botOf, type SoloGoal } from './goals';
import { type IntervalReward, intervalRewardsOf, placeOfNextReward, shareInKey } from './intervalRewards';
import { byStars, SoloChallenge } from './SoloChallenge';

/** How the event's cell among the features looks. */
interface FcCellConfig {
  readonly ribbon_color_start?: string;
  readonly ribbon_color_end?: string;
  readonly ribbon_text_color?: string;
  readonly ribbon_text_event?: LocaleMap<string>;
  readonly ribbon_text_fc?: LocaleMap<string>;
  /**
   * Without scale and ending: `getFcCellData` adds both.
   */
  readonly ribbon_logo_url?: string;
}

interface SequenceConfig {
  /** Ladders that belong together have the type that the app shows. */
  readonly sequence_type?: string;
  readonly fc_cell_config?: Readonly<Record<string, FcCellConfig>>;
  /**
   * Joined to the image name without a separator, so it has to bring its own closing slash.
   */
  readonly upsell_dialog_image_url?: string;
  readonly upsell_dialog_image_name?: string;
  readonly particle_celeb_anim_url?: string;
  readonly avatar_image_url?: string;
  readonly banner_image_url?: string;
  readonly fc_banner_image_url?: string;
  readonly fc_right_image_url?: string;
  readonly progress_bar_background_color?: string;
  readonly header_text_dark_mode?: boolean;
}

const kTag = 'SoloChallengeSequence';

/**
 * Gives an image source only for an address that passes the check, so callers can treat undefined
 * as "no picture".
 */
const pictureAt = (uri: string | undefined) => (isSecureAddress(uri) ? { uri } : undefined);

/** Ladders that follow one another. A ladder that stands alone is a sequence of one. */
export class SoloChallengeSequence {
  readonly soloChallenges: readonly SoloChallenge[];

  /** Needs at least one ladder. */
  constructor(
    ladders: readonly ChallengeModel[],
    readonly sequenceChallengeModel?: ChallengeModel,
  ) {
    this.soloChallenges = ladders.map(ladder => new SoloChallenge(ladder));
  }

  get challengeModel(): ChallengeModel {
    // The `!` rests on the constructor's rule: with no ladder and no sequence model this would
    // throw.
    return this.sequenceChallengeModel ?? this.soloChallenges[0]!.challengeModel;
  }

  get configData(): SequenceConfig {
    // The cast checks nothing at runtime, which is why the getters below test or sanitize colours,
    // addresses and flags before handing them out.
    return (this.challengeModel.configData ?? {}) as SequenceConfig;
  }

  // Finding a ladder or a goal

  findSoloChallengeById(id: number | undefined): SoloChallenge | undefined {
    return this.soloChallenges.find(({ challengeModel }) => challengeModel.id === id);
  }

  getChallengeForGame(game: Pick<GameModel, 'game_data'>): SoloChallenge | null {
    return this.findSoloChallengeById(game.game_data?.challenge_id) ?? null;
  }

  /** -1 for a ladder of another sequence. */
  getChallengeIndexInSequence(id: number): number {
    return this.soloChallenges.findIndex(({ challengeModel }) => challengeModel.id === id);
  }

  @computed private get goals(): readonly SoloGoal[] {
    // The order of ladders, then of goals, defines every absolute index: after a first ladder of
    // 10 goals, the third goal of the second stands at 12.
    return this.soloChallenges.flatMap(({ challengeModel }) => challengeModel.progress);
  }

  /** Its place among the goals of all ladders. Only the very same record is found. */
  getAbsoluteGoalIndexInSequenceWithGoal(goal: SoloGoal): number {
    return this.goals.indexOf(goal);
  }

  /** The face of the bot that stands there among those of all ladders. */
  getBotPicture(place: number) {
    // A place outside the list gives undefined, since `botOf` turns a missing goal into an empty
    // bot.
    return pictureAt(botOf(this.goals[place]).bot_picture_url);
  }

  getAbsoluteGoalIndexInSequenceWithIds(challengeId: number, goalIndex: number): number {
    // Looks the record up in the ladder first, because the absolute search compares by identity.
    // An unknown ladder or goal gives -1.
    const goal = this.findSoloChallengeById(challengeId)?.getGoalForIndex(goalIndex);
    return goal ? this.getAbsoluteGoalIndexInSequenceWithGoal(goal) : -1;
  }

  // How far the player is

  /** A ladder opens when the one before it is completed. */
  get latestUnlockedLadderIndex(): number {
    // The first ladder that is not completed wins, even if a later one is. When all are completed
    // it stays on the last.
    const open = this.soloChallenges.findIndex(({ isChallengeCompleted }) => !isChallengeCompleted);
    return open < 0 ? this.soloChallenges.length - 1 : open;
  }

  get latestUnlockedLadder(): SoloChallenge {
    return this.soloChallenges[this.latestUnlockedLadderIndex]!;
  }

  /** Among the goals of all ladders, as the next one. */
  get latestPlayableGoalIndex(): number {
    const goal = this.latestUnlockedLadder.latestPlayableGoal;
    // 0 also stands for an open ladder that has no goals.
    return goal ? this.getAbsoluteGoalIndexInSequenceWithGoal(goal) : 0;
  }

  /** -1 while the first is open. What was completed behind an open goal does not count. */
  @computed get latestCompletedGoalIndex(): number {
    // For done, done, open, done this gives 1, whereas the getter of the same name in
    // `SoloChallenge` would give 3.
    const open = this.goals.findIndex(({ completed }) => !completed);
    return (open < 0 ? this.goals.length : open) - 1;
  }

  get isChallengeCompleted(): boolean {
    return this.soloChallenges.every(({ isChallengeCompleted }) => isChallengeCompleted);
  }

  get hasAttempted(): boolean {
    return this.soloChallenges.some(({ hasAttempted }) => hasAttempted);
  }

  // Stars

  get masteryProgress(): number {
    return this.soloChallenges.reduce((sum, { masteryProgress }) => sum + masteryProgress, 0);
  }

  get masteryStarTotal(): number {
    return this.soloChallenges.reduce((sum, { masteryStarTotal }) => sum + masteryStarTotal, 0);
  }

  get isMasteryCompleted(): boolean {
    // The first test keeps a sequence without goals from counting as completed, as 0 of 0 stars
    // would.
    return this.masteryStarTotal > 0 && this.masteryProgress >= this.masteryStarTotal;
  }

  get goalsWithIncompleteMastery(): readonly SoloGoal[] {
    return this.soloChallenges.flatMap(ladder => ladder.goalsWithIncompleteMastery);
  }

  get hasIncompleteMasteryGoals(): boolean {
    return this.goalsWithIncompleteMastery.length > 0;
  }

  get incompleteMasteryGoalsSortedByLowestBot(): readonly SoloGoal[] {
    // Sorted within each ladder only: a hard bot of the first ladder still comes before an easy
    // one of the second.
    return this.soloChallenges.flatMap(ladder => ladder.incompleteMasteryGoalsSortedByLowestBot);
  }

  get incompleteMasteryGoalsSortedByFewestStars(): readonly SoloGoal[] {
    // Sorted across all ladders, unlike the list by lowest bot. The sort is stable, so goals with
    // equal stars keep their ladder order.
    return this.goalsWithIncompleteMastery.toSorted(byStars);
  }

  /** A key without a "." is a number of stars. */
  @computed get intervalRewards(): readonly IntervalReward[] {
    const { masteryStarTotal } = this;
    // With 60 stars in all, "15" becomes the share 0.25 and so 15 stars, while "0.50" means 50 %
    // and so 30. A plain number above the total gives a share over 1, and `intervalRewardsOf`
    // drops it.
    const shareOf = (key: string) => (key.includes('.') ? shareInKey(key) : Number(key) / masteryStarTotal);
    return intervalRewardsOf(this.challengeModel, masteryStarTotal, shareOf);
  }

  /** The next one to reach, or the last. -1 where stars bring nothing. */
  get currentIntervalRewardIndex(): number {
    // With rewards at 10, 20 and 30 stars, 12 stars give 1. 30 stars give place 3, which is cut to
    // 2 so that the last reward stays current.
    return Math.min(placeOfNextReward(this.intervalRewards, this.masteryProgress), this.intervalRewards.length - 1);
  }

  /**
   * Mind the name: in `SoloChallenge` the same getter gives the highest reward already reached,
   * which is `previousIntervalReward` here.
   */
  get currentIntervalReward(): IntervalReward | null {
    return this.intervalRewards[this.currentIntervalRewardIndex] ?? null;
  }

  /** The highest that is reached. */
  get previousIntervalReward(): IntervalReward | null {
    // Before the first reward the place is 0, so the lookup at -1 finds nothing and gives null.
    return this.intervalRewards[placeOfNextReward(this.intervalRewards, this.masteryProgress) - 1] ?? null;
  }

  // Looks

  /** `key` names the place where the cell stands. */
  getFcCellData(key: string | undefined) {
    const cells = this.configData.fc_cell_config;
    // `Object.hasOwn` keeps a key such as "constructor" from finding something inherited.
    const cell = key && cells && Object.hasOwn(cells, key) ? cells[key] : undefined;
    if (!cell) return null;
    // The check further down sees the finished address. If it fails, only `url` is left out and
    // the rest of the cell remains.
    const logo = `${cell.ribbon_logo_url}@${getDeviceScaleFactor()}x.webp`;
    const { entryCellRibbonColorEnd, entryCellRibbonColorStart } = SoloChallengeColors;
    return {
      colorStart: sanitizeColor(cell.ribbon_color_start, entryCellRibbonColorStart, kTag),
      colorEnd: sanitizeColor(cell.ribbon_color_end, entryCellRibbonColorEnd, kTag),
      ribbonEventText: LocUtils.chooseFromLocaleMap(cell.ribbon_text_event),
      ribbonFeatureCarouselText: LocUtils.chooseFromLocaleMap(cell.ribbon_text_fc),
      ribbonTextColor: sanitizeColor(cell.ribbon_text_color, undefined, kTag),
      url: isSecureAddress(logo) ? logo : undefined,
    };
  }

  get upsellDialogImageUrl() {
    const { upsell_dialog_image_name: name, upsell_dialog_image_url: folder } = this.configData;
    return (folder && name && pictureAt(`${folder}${name}@${getDeviceScaleFactor()}x.png`)) || null;
  }

  get eventName(): string | undefined {
    return (this.challengeModel.localizedConfigData as { readonly name?: string } | null)?.name;
  }

  /** By language; nothing for a series without a name. */
  get eventNames(): Readonly<Record<string, string>> | undefined {
    const byLanguage = Object.entries(this.challengeModel.challenge_config_data ?? {});
    // The entries are untyped, so a language whose value is no object, or whose name is no string,
    // is skipped without spoiling the others.
    const names = byLanguage.flatMap(([language, texts]) => {
      const name = isObject(texts) && texts['name'];
      return typeof name === 'string' ? [[language, name] as const] : [];
    });
    return names.length > 0 ? Object.fromEntries(names) : undefined;
  }

  get avatarImageUrl() {
    return pictureAt(this.configData.avatar_image_url);
  }
  get bannerImageUrl() {
    return pictureAt(this.configData.banner_image_url);
  }
  get fcBannerImageUrl() {
    return pictureAt(this.configData.fc_banner_image_url);
  }
  get fcRightImageUrl() {
    return pictureAt(this.configData.fc_right_image_url);
  }
  get progressBarBackgroundColor(): string | undefined {
    return sanitizeColor(this.configData.progress_bar_background_color, undefined, kTag);
  }
  get headerTextDarkModeEnabled(): boolean {
    // Only a real `true` counts; a missing value or the text "true" leaves it off.
    return this.configData.header_text_dark_mode === true;
  }
}
