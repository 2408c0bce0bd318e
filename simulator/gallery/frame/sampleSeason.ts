/*
 * Plays a season pass with 100 levels for the gallery. `record` makes the raw data, `seasonAt`
 * turns it into the models, and the one `SampleSeason` answers for both the domain and the screen
 * store. The exported functions change its current challenge, from which the getters derive level,
 * progress and theme. An animation runs from `previousProgressLevel` to the new level, so whoever
 * changes the level must mind that field too.
 */
import { observable, observableRef, runInAction } from 'mobx';
import { bindStandIns } from './bindStandIns';
import { ChallengeType } from '@/core/catalogue/ChallengeType';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { PersonalChallengeModel, type SeasonReward } from '@/features/challenges';
import { PersonalDooberEventChallengeModel, SeasonPassRewardStatus } from '@/features/season-pass';
import { SeasonPassAnimationHelper } from '@/features/season-pass/path/SeasonPassAnimationHelper';

/**
 * `firstProduct` relies on `this` and on the list holding at least one product, which it does
 * here.
 */
const sample = (id: string, thumbnail_image: string, quantity: number, product: object = {}) => ({
  package_identifier: id,
  thumbnail_image,
  package_products: [{ quantity, product: { product_identifier: id, ...product } }],
  get firstProduct() {
    return this.package_products[0]!.product;
  },
});

const goods = [
  sample('finder', 'pack_wf_small', 2),
  sample('hindsight', 'pack_hs_small', 3),
  sample('coins', 'pack_coins_small', 60),
  sample('bronze', 'mystery_box_bronze_02', 1),
  sample('gold', 'mystery_box_gold_06', 1),
  sample('ticket', 'pack_tickets_small', 2),
];
const packages = new Map(goods.map(each => [each.package_identifier, each]));
/**
 * Wraps round the six goods, so any place from 0 up has a package: place 7 gives the same as place
 * 1.
 */
const nameAt = (place: number) => goods[place % goods.length]!.package_identifier;

const kLevels = 100;
const kPoints = 500;

const tides = {
  theme: 'dark',
  progressGradientColor: { start: '#FFC23C', end: '#FF7A2B' },
  freeGradientColor: { start: '#FFE4AE', end: '#FFF6DD' },
  rewardPanelColor: { start: '#FFFDF9', end: '#FFF6DD' },
  rewardsCurrentGradientColor: { start: '#FFF3CF', end: '#F1E7DB' },
  rewardsUnlockedGradientColor: { start: '#F6EEE4', end: '#F1E7DB' },
  rewardsLockedGradientColor: { start: '#2489C4', end: '#0D2F5E' },
  dividerGradientColor: { start: '#FFFFFF80', end: '#FFFFFF00' },
  columnFreeBannerTextColor: '#FFFFFF',
};
const blooms = {
  theme: 'light',
  freeGradientColor: { start: '#FFD3E2', end: '#FFF4F8' },
  rewardPanelColor: { start: '#FFFFFF', end: '#FFF4F8' },
  rewardsCurrentGradientColor: { start: '#FFE3EC', end: '#F4FAEF' },
  rewardsUnlockedGradientColor: { start: '#F9FCF5', end: '#E9F5E1' },
  rewardsLockedGradientColor: { start: '#CFE6F2', end: '#A6CFDF' },
  dividerGradientColor: { start: '#2C844080', end: '#2C844000' },
  columnFreeBannerTextColor: '#2C2146',
};
/**
 * `plain` has no theme: `JSON.stringify` drops an undefined value, so the config is an empty
 * object.
 */
export const seasonThemes = { dark: tides, light: blooms, plain: undefined };

/**
 * A season begun anew gets a new id even at the same level, so it can be told from the one before.
 */
let lastId = 0;
/**
 * The progress starts at 0.68 of 500, that is 340 points. Level 0 costs nothing. Every fourth
 * level from 2 on (2, 6, 10) has no free reward. For the bonus column, steps of five through six
 * goods reach each of them in turn: places 0, 1 and 2 give the goods 1, 0 and 5.
 */
const record = (level: number, theme: object | undefined) => ({
  id: (lastId += 1),
  type: ChallengeType.SeasonPassDooberEvent,
  level,
  level_progress: 0.68 * kPoints,
  level_target: kPoints,
  level_rewards: Array.from({ length: kLevels }, (_, place) => ({
    level: place,
    points_to_level: place > 0 ? kPoints : 0,
    free: place % 4 === 2 ? null : { package_identifier: nameAt(place) },
    vip: { package_identifier: nameAt(place * 5 + 1) },
  })),
  challenge_config_data: JSON.stringify({ config: { theme } }),
});

/** A season that buttons of the gallery play through. */
class SampleSeason {
  /**
   * Observed by reference: the challenge is swapped as a whole, and its inner values are left to
   * the models. `seasonAt` stands below the class but is hoisted, and the constants it needs are
   * set before the instance is created.
   */
  @observableRef accessor currentSeasonPassChallenge = seasonAt(11, tides);
  /**
   * Has to match the level of the first challenge and of the animation helper, all 11, or the
   * first animation would start from a different level.
   */
  @observable accessor previousProgressLevel = 11;
  @observable accessor currentDisplayScrollLevel = -1;
  @observable accessor currentTopVisibleLevel = 0;

  readonly seasonPassAnimationHelper = new SeasonPassAnimationHelper(11);
  /**
   * Must stay below the helper, as fields are initialised from top to bottom.
   */
  readonly progressAnimatedValue = this.seasonPassAnimationHelper.progressAnimValue;
  readonly firstListRewardCellOffset = 40;
  readonly isSeasonPassIntroInProgress = false;
  readonly hasRewardsWithoutBonus = false;
  readonly coinCatchUp = { coinCatchUpCost: null, isCatchUpEligible: () => false };
  readonly levelPurchase = { isTooltipDue: false };
  readonly hudAlerts = { markPathSeen() {} };
  @observable accessor currentHighlightedLevel = -1;

  /**
   * The getters go through the current challenge on each read, so they follow both a new season
   * and a changed level.
   */
  get rewardsWithoutBonus() {
    return this.currentSeasonPassChallenge.levelRewards;
  }
  get currentUnlockLevel() {
    return this.currentSeasonPassChallenge.level;
  }
  get isSeasonComplete() {
    return this.currentSeasonPassChallenge.isCompleted;
  }
  get currentSeasonPassChallengeId() {
    return this.currentSeasonPassChallenge.id;
  }
  get currentSeasonThemeConfig() {
    return this.currentSeasonPassChallenge.seasonPassThemeConfig;
  }
  get currentPlayerLevelProgress() {
    return this.currentSeasonPassChallenge.levelProgress;
  }
  get currentPlayerLevelGoal() {
    return this.currentSeasonPassChallenge.levelTarget;
  }

  // Rewards wait from two levels below the player on.
  private isWaiting = (level: number) => level >= this.currentUnlockLevel - 1;
  /**
   * With the player at level 11, waiting begins at level 10. Level 12 is locked and level 9
   * claimed. Level 10 is claimable, as nothing waits before it, while 11 is merely unlocked,
   * because 10 comes first.
   */
  rewardStatus = ({ reward: { level } }: { reward: SeasonReward }) => {
    if (level > this.currentUnlockLevel) return SeasonPassRewardStatus.Locked;
    if (!this.isWaiting(level)) return SeasonPassRewardStatus.Claimed;
    return this.isWaiting(level - 1) ? SeasonPassRewardStatus.Unlocked : SeasonPassRewardStatus.Claimable;
  };
  isBehindOthers = (_: SeasonReward, status: SeasonPassRewardStatus) => status === SeasonPassRewardStatus.Unlocked;
  getTooltipEventForRewardCell = ({ isVip, level }: SeasonReward) => `Reward ${level} ${isVip}`;
  getRewardName = ({ packageIdentifier }: SeasonReward) => packageIdentifier;
  /**
   * Pressing and claiming only write to the console, so the status of a reward depends on the
   * player's level alone.
   */
  handleRewardCellPressed = (reward: SeasonReward) => console.info('Pressed', reward.packageIdentifier);
  claimUnlockedReward = async (reward: SeasonReward) => console.info('Claimed', reward.packageIdentifier);

  readonly shouldShowClaimAll = true;
  /**
   * Agrees with `rewardStatus`, where the player's own level and the one below it wait.
   */
  readonly numTiersToClaim = 2;
  claimAllUnlockedRewards = async () => console.info('Claimed all');

  updatePreviousProgressLevel = (level: number) => runInAction(() => void (this.previousProgressLevel = level));
  updateCurrentDisplayScrollLevel = (level: number) => runInAction(() => void (this.currentDisplayScrollLevel = level));
  updateTopVisibleLevel = (level: number) => runInAction(() => void (this.currentTopVisibleLevel = level));
  setIsScrolling = () => {};
  setVIPRewardRefsReady = () => {};
  /**
   * The order matters: the animation needs the old level as its start, and only then is it
   * replaced. After a gain of 2 from level 11, it starts at 11 and the field moves on to 13; the
   * other way round, start and end would coincide.
   */
  startSeasonPassProgressAnimation = () => {
    this.seasonPassAnimationHelper.startSeasonPassProgressAnimation(this.previousProgressLevel);
    this.updatePreviousProgressLevel(this.currentUnlockLevel);
  };
}
const season = new SampleSeason();

/**
 * The record goes into a general challenge model first, which the season model then wraps. Later
 * changes are therefore made on the inner `personalChallengeModel`.
 */
function seasonAt(level: number, theme: object | undefined) {
  const model = new PersonalChallengeModel();
  model.update(record(level, theme));
  return new PersonalDooberEventChallengeModel(model);
}

/**
 * Leaves `previousProgressLevel` as it is, so that the next animation still knows where to start.
 */
export const gainLevels = (count: number) =>
  runInAction(() => void (season.currentSeasonPassChallenge.personalChallengeModel.level += count));
/**
 * `share` is a fraction of a level: 0.5 sets 250 of 500 points.
 */
export const setPoints = (share: number) =>
  runInAction(() => void (season.currentSeasonPassChallenge.personalChallengeModel.level_progress = share * kPoints));
/**
 * One action for all three steps, so observers do not meet the new season with the old level. The
 * previous level is set to the new one, which leaves no gain to animate.
 */
export const beginSeason = (theme: keyof typeof seasonThemes, level: number) =>
  runInAction(() => {
    season.previousProgressLevel = level;
    season.seasonPassAnimationHelper.stopAllAnimations(level);
    season.currentSeasonPassChallenge = seasonAt(level, seasonThemes[theme]);
  });
export const setHighlight = (level: number) => runInAction(() => void (season.currentHighlightedLevel = level));

/**
 * The same object stands behind both season tokens, so domain and screen state cannot differ. An
 * unknown package id gives `undefined`.
 */
export function bindSeason(): void {
  bindStandIns([
    [DomainStoreTypes.SeasonPass, season],
    [ScreenStoreTypes.SeasonPass, season],
    [DomainStoreTypes.Economy, { getPackageModel: (id: string) => packages.get(id), productMap: new Map() }],
    [ServiceTypes.Sound, { playSound: (name: string) => console.info('Sound', name), playLoop() {}, stopLoop() {} }],
  ]);
}
