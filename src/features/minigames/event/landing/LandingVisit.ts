import { action, observable } from 'mobx';
import { Animated } from 'react-native';
import { DependencyContainer, DomainStoreTypes, follow, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { insist } from '@/core/life-cycle/insist';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import { loadedWithTexts } from '@/core/text/translations';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { easings } from '@/ui/animation/easings';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import type { MinigameEventsProgressBarHandle } from '../../earning/meter/MinigameEventsProgressBar';
import type { MinigameEvent } from '../../models/MinigameEvent';
import { MinigameEventsTaxonomy } from '../../taxonomy/MinigameEventsTaxonomy';
import { showTourTooltip } from '../../tours/showTourTooltip';
import { isBannerNew } from './collectionOf';
import { isUnlockDue } from './stageOf';

/** On a slow line the page shows what is known. */
const kPatience = 4 * kSecondInMillis;
/** Before the flips fly, and after they have landed. */
const kAroundFlight = kSecondInMillis;
const kBeforeHint = kSecondInMillis;

export interface RewardTrackHandle {
  /** Both call back in any case. */
  showStageCompleteAnimation(onDone: () => void): void;
  showRewardTooltip(onDone: () => void): void;
}

const canPlayPairs = (event: MinigameEvent): boolean =>
  !event.isComplete && (event.hasPayToPlayMinigameInProgress || (event.isPayToPlay && event.hasEnoughResourcesToPlay));

const atOnce = { shouldStartAnimation: true };

/**
 * The player on an event's page, from each arrival until they leave. What is under way when they leave ends without
 * effect, and the page takes touches again.
 */
export class LandingVisit {
  /** The flips that the page counts. While something moves on it they stand still: those that fly come later. */
  @observable accessor resourceAmount: number;
  readonly completedStampScale = new Animated.Value(1);
  readonly completedStampOpacity = new Animated.Value(1);
  track: RewardTrackHandle | null = null;
  /** A step of the tour is under way. */
  @observable accessor ftueTooltipScreenLock = false;
  /** A hand shows where points are earned. */
  @observable accessor isPointing = false;
  meter: MinigameEventsProgressBarHandle | null = null;
  /** The tour points at the page's lower end. */
  page: { scrollTo(place: { y: number }): void; scrollToEnd(): void } | null = null;
  /** Flies the flips, and calls back once. */
  fly: ((onLanded: () => void) => void) | null = null;
  private isHere: () => boolean = () => false;

  constructor(private readonly challengeId: number) {
    this.resourceAmount = this.event?.resourceAmount ?? 0;
  }

  private get event(): MinigameEvent | undefined {
    return DependencyContainer.get(DomainStoreTypes.MinigameEvents).getMinigameEvent(this.challengeId);
  }
  private get store() {
    return DependencyContainer.get(ScreenStoreTypes.MinigameEvents);
  }

  /** Answers what ends the visit. */
  readonly arrive = (): (() => void) => {
    let isOver = false;
    this.isHere = () => !isOver;
    this.store.setLastShownScreen(this.challengeId);
    const stopCounting = follow(
      'MinigameEventsLandingScreen resourceAmount',
      () => (this.store.isMinigameLandingAnimating ? undefined : this.event?.resourceAmount),
      amount => amount !== undefined && this.updateResourceAmount(),
    );
    const { previousRoute } = DependencyContainer.get(ServiceTypes.Navigation);
    const isBackFromBoard = previousRoute === NavigationRouteName.MinigameEventsGame;
    const eventEmitterService = DependencyContainer.get(ServiceTypes.EventEmitter);
    const hideEvent = AppEvents.HideMinigameEventsLandingScreenEarningDoobersTooltip;
    eventEmitterService.addListener(hideEvent, this.hideLandingScreenFTUEEvent);
    void this.welcome(this.isHere, isBackFromBoard).catch((error: unknown) => {
      DependencyContainer.get(ServiceTypes.Logging).error('MinigameEventsLandingScreen', error);
    });
    return () => {
      isOver = true;
      stopCounting();
      // Whatever points at the page goes with it.
      eventEmitterService.emit(hideEvent);
      eventEmitterService.removeListener(hideEvent, this.hideLandingScreenFTUEEvent);
      this.store.setLandingState({ isAnimating: false, isLoading: false });
    };
  };

  private async welcome(isHere: () => boolean, isBackFromBoard: boolean): Promise<void> {
    await promiseWithTimeout(this.refreshMinigameEventsStage(), kPatience);
    const { event } = this;
    if (!isHere() || !event) return;
    this.insistOnBoard(isHere);
    const record = this.store.minigameEventData.get(this.challengeId);
    const wasDue = isUnlockDue(event, record);
    if (wasDue) await this.showStageCompleteAnimation(event, isHere);
    if (isHere() && canPlayPairs(event)) this.callToPlay();
    if (isHere() && (await this.tryTour(isHere, isBackFromBoard))) return;
    if (isHere() && !wasDue) await this.tryRefreshStageShowAnimations(isHere);
  }

  // The tour of the first visits

  private async tryTour(isHere: () => boolean, isBackFromBoard: boolean): Promise<boolean> {
    const { event } = this;
    if (!event || this.store.firstUses.isLandingTourOver(event)) return false;
    const { LandingTour } = await loadedWithTexts(import('../../tours/page/LandingTour'));
    return isHere() && new LandingTour(this, isHere).begin(event, isBackFromBoard);
  }

  @action beginStep(): void {
    this.ftueTooltipScreenLock = true;
    this.page?.scrollToEnd();
  }
  @action endStep(): void {
    if (this.ftueTooltipScreenLock) this.page?.scrollTo({ y: 0 });
    this.ftueTooltipScreenLock = false;
  }
  @action point(): void {
    this.isPointing = true;
  }
  readonly stopPointing = action((): void => {
    this.isPointing = false;
  });
  /** The player goes on by themselves. */
  readonly hideLandingScreenFTUEEvent = (): void => {
    this.endStep();
    this.stopPointing();
  };

  /** What the server knows of the stage by now. */
  private async refreshMinigameEventsStage(): Promise<void> {
    const boards = DependencyContainer.get(DomainStoreTypes.MinigameEventsGame);
    const refresh = boards.refreshMinigameEventsStageIfChanged(this.challengeId);
    // The player may have come further on another device.
    await (refresh ?? DependencyContainer.get(DomainStoreTypes.MinigameEvents).refreshMinigameEvents(true));
  }

  /** The player can go on once it is there. The next one comes late at times, or not at the first try. */
  private insistOnBoard(isHere: () => boolean): void {
    const boards = DependencyContainer.get(DomainStoreTypes.MinigameEventsGame);
    const isMissing = () => isHere() && this.event?.isComplete === false && !boards.hasBoard(this.challengeId);
    const fetch = async () => {
      await boards.fetchBoardForMinigameEventId(this.challengeId);
      if (isMissing()) throw new Error('There is no board yet');
    };
    void insist(fetch, { isWanted: isMissing });
  }

  @action private updateResourceAmount(): void {
    this.resourceAmount = this.event?.resourceAmount ?? 0;
  }

  private async tryRefreshStageShowAnimations(isHere: () => boolean): Promise<void> {
    const { event, store } = this;
    if (!event) return;
    const isTourOver = store.hasSeenPlayClassicFTUEForMemoryMatch;
    const isTrackNew = !event.isComplete && store.shouldShowLandingScreenCollectionsTooltips(this.challengeId);
    if (isTrackNew) await this.explainTrack(event, isHere);
    const isCollectionNew = isTourOver && isBannerNew(event);
    if (isCollectionNew) {
      await showTourTooltip(AppEvents.ShowMinigameEventsLandingScreenCollectionsBannerTooltip, { isWanted: isHere });
    }
    if (isTrackNew || isCollectionNew || event.resourceAmount > 0 || !isTourOver) return;
    await TimeUtils.sleep(kBeforeHint);
    const canBuy = DependencyContainer.get(DomainStoreTypes.MinigameEvents).isBuythroughEnabled(event);
    const hint = canBuy
      ? AppEvents.MinigameEventsLandingScreenBuythroughButtonPulseAnimation
      : AppEvents.MinigameEventsLandingScreenEarnButtonPulseAnimation;
    if (isHere()) DependencyContainer.get(ServiceTypes.EventEmitter).emit(hint, atOnce);
  }

  /** What waits at its end. */
  private async explainTrack(event: MinigameEvent, isHere: () => boolean): Promise<void> {
    await new Promise<void>(resolve => (this.track ? this.track.showRewardTooltip(resolve) : resolve()));
    if (!isHere()) return;
    this.store.changeEventData(this.challengeId, { hasSeenLandingScreen: true });
    const { eventIdAndStageForTaxonomy: stage, eventStateForTaxonomy: state, eventType, resourceAmount } = event;
    MinigameEventsTaxonomy.trackMinigameLandingScrolling(eventType, state, resourceAmount, stage);
  }

  private async showStageCompleteAnimation(event: MinigameEvent, isHere: () => boolean): Promise<void> {
    const stage = event.currentStage;
    this.store.setLandingState({ isAnimating: true });
    try {
      if (event.isComplete) await this.stamp();
      else {
        await new Promise<void>(resolve => (this.track ? this.track.showStageCompleteAnimation(resolve) : resolve()));
      }
      // A player who left meanwhile sees it at the next visit.
      if (!isHere()) return;
      this.store.changeEventData(this.challengeId, { lastStageShownComplete: stage });
      if (event.isWordFlip && !event.isComplete) this.callToPlay();
    } finally {
      if (isHere()) this.store.setLandingState({ isAnimating: false });
    }
  }

  private stamp(): Promise<void> {
    const { completedStampOpacity: opacity, completedStampScale: scale } = this;
    const move = (value: Animated.Value, duration: number) =>
      Animated.timing(value, { toValue: 1, duration, easing: easings.inOutCubic, useNativeDriver: true });
    opacity.setValue(0);
    scale.setValue(isMotionReduced() ? 1 : 1.5);
    const fall = [Animated.delay(350), move(opacity, 300), Animated.delay(200), move(scale, 200)];
    return new Promise(resolve =>
      Animated.sequence(isMotionReduced() ? [move(opacity, 150)] : fall).start(() => {
        opacity.setValue(1);
        scale.setValue(1);
        resolve();
      }),
    );
  }

  /** The meter was bought. */
  readonly onPressBuythrough = (): Promise<void> => {
    this.stopPointing();
    return this.flyToPlayButton(Promise.resolve());
  };
  /** The meter was a present. */
  receiveFlips(arrival: Promise<unknown>): Promise<void> {
    this.meter?.startFillAnimation(() => {});
    return this.flyToPlayButton(arrival);
  }

  /** What a full meter gives. Where it does not arrive, nothing flies. */
  private async flyToPlayButton(arrival: Promise<unknown>): Promise<void> {
    const { isHere } = this;
    if (!isHere()) return;
    this.store.setLandingState({ isAnimating: true });
    try {
      await Promise.all([TimeUtils.sleep(kAroundFlight), promiseWithTimeout(arrival, kPatience)]);
      if ((this.event?.resourceAmount ?? 0) <= this.resourceAmount) return;
      if (isHere()) await new Promise<void>(resolve => (this.fly ? this.fly(resolve) : resolve()));
      this.updateResourceAmount();
      if (isHere()) await TimeUtils.sleep(kAroundFlight);
    } finally {
      if (isHere()) this.store.setLandingState({ isAnimating: false });
    }
    if (isHere()) this.callToPlay();
  }

  callToPlay(): void {
    const pulse = AppEvents.MinigameEventsLandingScreenPlayButtonPulseAnimation;
    DependencyContainer.get(ServiceTypes.EventEmitter).emit(pulse, atOnce);
  }
}
