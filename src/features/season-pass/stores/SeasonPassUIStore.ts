/*
 * Keeps the state of the season's screens and joins the helpers that work on it. Their functions
 * are handed on as fields, their changing values through getters. The order of the fields matters,
 * since helpers take earlier ones: awaitedRewards feeds rewardStates, which feeds waitingLevels
 * and hudAlerts, and waitingLevels feeds levelClaims. Once built, init first restores the
 * serialisable fields and then starts the helpers that follow changes. When the player goes,
 * forgetPlayer clears the helpers and the fields that describe the screen.
 */
import { action, computed, observable, observableRef } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { object, serialisable } from '@/core/model';
import { openAppPage } from '@/shell/links/openAppPage';
import { AfterTurnOffer, ShownOffers } from '../after-turn/AfterTurnOffer';
import type { SeasonThemeConfig } from '../models/SeasonTheme';
import { kHeadsHeight } from '../path/pathLayout';
import { SeasonPassAnimationHelper } from '../path/SeasonPassAnimationHelper';
import { LevelPurchase } from '../sale/stores/LevelPurchase';
import { PassPreviews } from '../sale/stores/PassPreviews';
import { PassPurchases } from '../sale/stores/PassPurchases';
import { UnaskedOffers } from '../sale/stores/UnaskedOffers';
import { AutoClaimedBoxes } from './AutoClaimedBoxes';
import { AwaitedRewards } from './AwaitedRewards';
import { endSeasonRewardsOf } from './endSeasonRewardsOf';
import { ExclusivePreview } from './ExclusivePreview';
import { followSeasonLink } from './followSeasonLink';
import { HudAlerts, HudState } from './HudAlerts';
import { showDebugDialog, showUnsupportedVersionDialog } from '../lateDialogs';
import { getLocalNotificationConfig } from '../notices/noticeConfigs';
import { SeasonTour } from '../tour/SeasonTour';
import { SeasonTurns } from '../turns/SeasonTurns';
import { LevelClaims } from './LevelClaims';
import { ReachedLevels } from './ReachedLevels';
import { RewardStates } from './RewardStates';
import { RewardTexts } from './RewardTexts';
import { RewardTooltips } from './RewardTooltips';
import { SeasonEntry } from './SeasonEntry';
import { SeasonPictures } from './SeasonPictures';
import { SeasonRollover } from './SeasonRollover';
import { ShownClimb } from './ShownClimb';
import { tryShowSeasonPassItemDialog } from './tryShowSeasonPassItemDialog';
import { WaitingLevels } from './WaitingLevels';

/** What the season's screens show beside the season itself. */
export class SeasonPassUIStore extends InjectableBase {
  /** The level up to which the path has shown the player's climb. */
  @serialisable() @observable accessor previousProgressLevel = 0;
  /** The season of that level. A new device knows of none. */
  @serialisable() @observable accessor previousProgressSeason: number | undefined;
  /**
   * Until hydrate has finished in init, this and the other serialisable fields hold their
   * defaults, and a 0 from then cannot be told from a stored 0. Decide nothing by these counts
   * before that.
   */
  @serialisable() @observable accessor timesSeenSeasonStartDialog = 0;
  @serialisable() @observable accessor seasonStartDialogLastSeenTimestamp = 0;
  @serialisable() @observable accessor timesSeenEndingSoonDialog = 0;
  @serialisable() @observable accessor endingSoonDialogSeason: number | undefined;
  @serialisable() @observable accessor isSeasonPassIntroDue = false;
  @serialisable() @observable accessor hasSeenHighlightedRewardsVip = false;
  @serialisable() @observable accessor hasSeenClaimRewardTooltipFTUE = false;
  /** By the server's clock, in milliseconds. */
  @serialisable() @observable accessor adsFreePostMoveLastSeenTimestamp = 0;
  @serialisable() @observable accessor coinCatchUpTooltipSeenAt = 0;
  /**
   * The reference is what is observed here. A change inside the object reaches observers only if
   * HudState tracks that property itself.
   */
  @serialisable(object(HudState)) @observableRef accessor hudState = new HudState();
  @serialisable(object(ShownOffers)) @observableRef accessor shownOffers = new ShownOffers();
  /**
   * Receives the store while the fields below are still without values, so its constructor may
   * keep the reference but must not read those fields yet. The same holds for each helper here
   * that is given this.
   */
  readonly afterTurnOffer = new AfterTurnOffer(this);

  // Only while the app runs
  @observable accessor currentTopVisibleLevel = 0;
  /** Where the path should stand: it scrolls whenever this changes. */
  @observable accessor currentDisplayScrollLevel = -1;
  /**
   * Not serialisable, like its neighbours: each launch begins with the default, and forgetPlayer
   * puts it back.
   */
  @observable accessor isScrolling = false;
  @observable accessor isLoadingSeasonPassScreen = false;

  /** The path has drawn the VIP rewards to look at. */
  @observable accessor isVIPRewardRefsReady = false;

  /**
   * One helper serves for the life of the store. On a change of player its animations are stopped
   * but it is not replaced, so progressAnimatedValue, read from it once below, stays the value
   * that screens are bound to.
   */
  readonly seasonPassAnimationHelper = new SeasonPassAnimationHelper(0);
  readonly progressAnimatedValue = this.seasonPassAnimationHelper.progressAnimValue;
  readonly firstListRewardCellOffset: number = kHeadsHeight;
  private readonly shownClimb = new ShownClimb(this);
  /**
   * Copied once, when the store is built, so it has to stand below shownClimb. Callers may also
   * detach it from the store, so the helper's function must not depend on being called on its
   * owner.
   */
  readonly startSeasonPassProgressAnimation = this.shownClimb.startSeasonPassProgressAnimation;
  readonly updatePreviousProgressLevel = this.shownClimb.updatePreviousProgressLevel;

  private readonly reachedLevels = new ReachedLevels();
  readonly levelState = this.reachedLevels.levelState;
  readonly showLevelUpDialog = this.reachedLevels.showLevelUpDialog;

  private readonly entry = new SeasonEntry();
  readonly showScreenWithPersonalGoalsTab = this.entry.showScreenWithPersonalGoalsTab;
  readonly showScreenWithSeasonPassTab = this.entry.showScreenWithSeasonPassTab;

  readonly executeDeepLink = followSeasonLink;
  readonly getLocalNotificationConfig = getLocalNotificationConfig;
  /** Leads home from the end of one season to the start of the next. */
  readonly turns = new SeasonTurns(this);
  readonly tour = new SeasonTour(this);
  readonly markNuxGoalsItemDialogShown = this.tour.markNuxGoalsItemDialogShown;
  /**
   * A getter because the answer changes: a field like the one above would keep the value from the
   * moment the store was built.
   */
  get isSeasonPassIntroInProgress() {
    return this.tour.isSeasonPassIntroInProgress;
  }

  readonly showUnsupportedVersionDialog = showUnsupportedVersionDialog;
  readonly deeplinkToAppStoreForUnsupportedVersion = openAppPage;
  readonly showDebugDialog = showDebugDialog;

  private readonly autoClaimedBoxes = new AutoClaimedBoxes();
  readonly showScheduledAutoClaimMysteryBox = this.autoClaimedBoxes.showScheduledAutoClaimMysteryBox;

  private readonly awaitedRewards = new AwaitedRewards();
  /** For developers: the path then offers whatever waits. */
  @observable accessor debugCanClaimUnlocked = false;
  /**
   * Both arguments are functions, so that each question gets the present answer. Passing
   * debugCanClaimUnlocked itself would fix it at false, whatever a developer switches on later.
   */
  private readonly rewardStates = new RewardStates(this.awaitedRewards.isAwaited, () => this.debugCanClaimUnlocked);
  readonly rewardStatus = this.rewardStates.rewardStatus;
  readonly isBehindOthers = this.rewardStates.isBehindOthers;
  readonly findLevelToPay = this.rewardStates.findLevelToPay;

  /**
   * Shares the one RewardStates with the getters below and with hudAlerts, so the path, the claim
   * buttons and home's card judge a reward by the same rules. A second instance would have to be
   * kept in step.
   */
  private readonly waitingLevels = new WaitingLevels(this.rewardStates);
  private readonly levelClaims = new LevelClaims(this.waitingLevels);
  readonly claimUnlockedReward = this.levelClaims.claimUnlockedReward;
  readonly claimClaimables = this.levelClaims.claimClaimables;
  readonly claimAllUnlockedRewards = this.levelClaims.claimAllUnlockedRewards;
  readonly getVIPUpsellPackageForClaim = this.levelClaims.getVIPUpsellPackageForClaim;

  readonly rewardTooltips = new RewardTooltips(this);
  readonly getTooltipEventForRewardCell = this.rewardTooltips.getTooltipEventForRewardCell;
  readonly showRewardTooltip = this.rewardTooltips.showRewardTooltip;
  readonly handleRewardCellPressed = this.rewardTooltips.handleRewardCellPressed;
  readonly attemptShowRewardClaimFtueTooltip = this.rewardTooltips.attemptShowRewardClaimFtueTooltip;
  readonly tryShowSeasonPassItemDialog = tryShowSeasonPassItemDialog;

  private readonly texts = new RewardTexts();
  readonly getRewardName = this.texts.getRewardName;
  readonly getRewardDescription = this.texts.getRewardDescription;

  private readonly pictures = new SeasonPictures();
  readonly getRewardAssetUrl = this.pictures.getRewardAssetUrl;
  readonly getBonusRewardAssetUrl = this.pictures.getBonusRewardAssetUrl;

  private readonly exclusivePreview = new ExclusivePreview(this);

  /**
   * Needs rewardStates and tour, so it must stay below both. Moved above them, it would be given
   * undefined.
   */
  readonly hudAlerts = new HudAlerts(this, this.rewardStates, this.tour);
  readonly markSeenNewGoalsHudState = this.hudAlerts.markSeenNewGoalsHudState;
  readonly tryAdvanceHudOverrideState = this.hudAlerts.tryAdvanceHudOverrideState;

  /**
   * The question is put off by a function, because passPurchases is a field further down and has
   * no value yet. Reading isShowingVIPPurchaseFlow right here would throw.
   */
  private readonly rollover = new SeasonRollover(() => this.isShowingVIPPurchaseFlow);

  constructor(
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly seasonPassStore = inject(DomainStoreTypes.SeasonPass),
  ) {
    // Field initialisers run as soon as this call returns, so all helpers exist before the next
    // line can lead to init.
    super(ScreenStoreTypes.SeasonPass);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    // Must be awaited before anything follows: a helper started earlier would react to the
    // defaults, such as a previousProgressLevel of 0, and then again to the restored values.
    await this.localStorageService.hydrate(this.name, this);
    this.shownClimb.follow();
    this.rollover.follow();
    this.awaitedRewards.follow();
    this.autoClaimedBoxes.follow();
    this.hudAlerts.follow();
    this.unaskedOffers.follow();
    this.afterTurnOffer.follow();
  }

  /**
   * A helper that gathers anything about one player needs a line here, or the next player would
   * meet it. The helpers themselves stay, since other helpers and screens hold references to them.
   */
  override forgetPlayer(): void {
    this.rollover.forgetPlayer();
    this.reachedLevels.forgetPlayer();
    this.awaitedRewards.forget();
    this.autoClaimedBoxes.forgetPlayer();
    this.levelClaims.forgetPlayer();
    this.rewardTooltips.forgetPlayer();
    this.passPurchases.forgetPlayer();
    this.levelPurchase.forgetPlayer();
    this.currentTopVisibleLevel = 0;
    // Back to -1, which is no level, as levels count from 0. The next player's first real level is
    // therefore a change, even level 0, and the path scrolls to it.
    this.currentDisplayScrollLevel = -1;
    this.isScrolling = false;
    this.isLoadingSeasonPassScreen = false;
    this.isVIPRewardRefsReady = false;
    this.seasonPassAnimationHelper.stopAllAnimations();
    this.tour.forgetPlayer();
  }

  /** Styles are kept by it. */
  get currentSeasonPassChallengeId(): number | undefined {
    // Undefined between two seasons, so whoever keeps something by this id has to cope with having
    // none.
    return this.seasonPassStore.currentSeasonPassChallenge?.id;
  }
  @computed get currentSeasonThemeConfig(): SeasonThemeConfig | undefined {
    return this.seasonPassStore.currentSeasonPassChallenge?.seasonPassThemeConfig;
  }
  get genericLogoSource() {
    // Looked up again at each read, so it goes by the language of that moment. German gets its own
    // logo, and a language without an entry gets the common one.
    return this.pictures.genericLogoSource;
  }

  // The path

  /** From 1. */
  get playerDisplayLevel(): number {
    // Levels count from 0 inside: a player at unlock level 4 reads 5. Without a season the unlock
    // level is 0, so this gives 1. Don't use it as an index into rewards.
    return this.seasonPassStore.currentUnlockLevel + 1;
  }
  get currentPlayerLevelProgress(): number {
    return this.seasonPassStore.levelProgress;
  }
  get currentPlayerLevelGoal(): number {
    // 0 without a season. A bar that divides the progress by this goal must handle that case
    // first.
    return this.seasonPassStore.currentSeasonPassChallenge?.levelTarget ?? 0;
  }

  @action updateTopVisibleLevel(level: number): void {
    this.currentTopVisibleLevel = level;
  }
  @action updateCurrentDisplayScrollLevel(level: number): void {
    // MobX reports only real changes: going from 7 to 8 scrolls the path, while setting 7 again
    // does nothing, even if the player has scrolled away in the meantime.
    this.currentDisplayScrollLevel = level;
  }
  @action setIsScrolling(isScrolling: boolean): void {
    this.isScrolling = isScrolling;
  }
  @action setVIPRewardRefsReady(isReady: boolean): void {
    this.isVIPRewardRefsReady = isReady;
  }

  // Rewards

  get earliestClaimableLevelFree() {
    return this.rewardStates.earliestClaimableLevelFree;
  }
  get earliestClaimableLevelVip() {
    return this.rewardStates.earliestClaimableLevelVip;
  }
  get currentHighlightedLevel() {
    return this.rewardStates.currentHighlightedLevel;
  }
  get hasClaimableRewards() {
    return this.rewardStates.hasClaimableRewards;
  }
  get hasRewardsWithoutBonus() {
    return this.rewardStates.hasRewardsWithoutBonus;
  }
  get unclaimedCurrentSeasonTierCount() {
    return this.rewardStates.unclaimedCurrentSeasonTierCount;
  }
  get numTiersToClaim() {
    return this.waitingLevels.numTiersToClaim;
  }
  get shouldShowClaimAll() {
    return this.waitingLevels.shouldShowClaimAll;
  }
  get bestUnclaimedReward() {
    return this.waitingLevels.bestUnclaimedReward;
  }
  /**
   * Cached while something observes it, and worked out anew when an observable that
   * endSeasonRewardsOf has read changes.
   */
  @computed get endSeasonRewards() {
    return endSeasonRewardsOf(this.seasonPassStore);
  }
  get currentExclusivePreview() {
    return this.exclusivePreview.currentExclusivePreview;
  }

  /** Boxes open by themselves on home. */
  get canAutoClaimMysteryBoxes() {
    return this.autoClaimedBoxes.canAutoClaimMysteryBoxes;
  }

  // Home's card

  get shouldShowHudBannerNewSeason() {
    return this.hudAlerts.shouldShowHudBannerNewSeason;
  }
  get hudAlertState() {
    return this.hudAlerts.hudAlertState;
  }
  get shouldShowHudBannerEndingSoon() {
    return this.hudAlerts.shouldShowHudBannerEndingSoon;
  }
  get debugTimeForHudOverride() {
    return this.hudAlerts.debugTimeForHudOverride;
  }

  // The VIP side, and levels for coins

  readonly passPreviews = new PassPreviews();
  /**
   * Nothing above may read this field while the store is being built. The rollover only asks for
   * it later, through its function.
   */
  private readonly passPurchases = new PassPurchases();
  readonly showVIPUnlockDialog = this.passPurchases.showVIPUnlockDialog;
  readonly startUnlockVIPFlow = this.passPurchases.startUnlockVIPFlow;
  readonly purchaseVIP = this.passPurchases.purchaseVIP;
  readonly purchasePassBundle = this.passPurchases.purchasePassBundle;
  readonly getLocalizedVIPPackageCost = this.passPurchases.getLocalizedVIPPackageCost;
  readonly celebratePass = this.passPurchases.celebratePass;
  readonly tellIfAdsAreGone = this.passPurchases.tellIfAdsAreGone;
  get isShowingVIPPurchaseFlow() {
    return this.passPurchases.isShowingVIPPurchaseFlow;
  }

  readonly unaskedOffers = new UnaskedOffers(this);
  readonly showVIPUpsellDialog = this.unaskedOffers.showVIPUpsellDialog;
  readonly showVIPEmptyFreeUpsellDialog = this.unaskedOffers.showVIPEmptyFreeUpsellDialog;
  get isAdsFreeUpsellDisplayable() {
    return this.unaskedOffers.isAdsFreeUpsellDisplayable;
  }
  get shouldShowSCPremiumBanner() {
    return this.unaskedOffers.shouldShowSCPremiumBanner;
  }
  get shouldShowSCNonPremiumBanner() {
    return this.unaskedOffers.shouldShowSCNonPremiumBanner;
  }
  readonly checkTimeToResetSCNonPremiumBannerCounters = this.unaskedOffers.checkTimeToResetSCNonPremiumBannerCounters;

  readonly levelPurchase = new LevelPurchase(this);
}

/**
 * Adds the store's type to the container's Bound interface. This is for the type checker alone and
 * does nothing at run time.
 */
declare module '@/core/container/Token' {
  interface Bound {
    SeasonPassUIStore: SeasonPassUIStore;
  }
}
