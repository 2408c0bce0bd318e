/*
 * Puts ads between flips and after boards, driven by a flip counter and an 'ad' lock that both
 * live in the UI store. A flip has to pass the experiment's switches and canShow before it counts;
 * the one that reaches the frequency takes the lock, waits, shows the ad, and sets the counter
 * back to 0. A finished board passes the same canShow but needs no count, and it resets the
 * counter too. Views are tracked before the reset, because the tracked data carries the counter.
 */
import { runInAction } from 'mobx';
import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { nativeModule } from '@/core/native/nativeModule';
import type { RNAdsBridge } from '@/core/native/RNAdsBridge';
import { kMinuteInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import { AppEvents } from '@/core/events/AppEvents';
import type { MinigameEvent } from '../../models/MinigameEvent';
import { MinigameEventType } from '../../models/minigameNames';
import { MinigameEventsTaxonomy } from '../../taxonomy/MinigameEventsTaxonomy';
import { MinigameInterstitialAdDeferralReason, MinigameInterstitialAdSource } from '../../taxonomy/words';
import { MinigameEventsFlipType } from '../board/MinigameEventsFlipType';
import type { MinigameEventsGameModel } from '../board/MinigameEventsGameModel';
import { BoardFTUEStageWordFlip } from '../firstUseStages';
import type { MinigameEventsGameUIStore } from './MinigameEventsGameUIStore';

/** The player sees what the flip has brought before the ad comes, and the board before anything follows the ad. */
const kAroundAd = 500;
/** An ad that never reports its end must not keep the board. */
const kLongestAd = 3 * kMinuteInMillis;

type OnLoading = (isLoading: boolean) => void;

/** Decides when an ad comes between flips or after a board, and shows it. None comes to players who have paid for that. */
export class Interstitials {
  constructor(
    private readonly store: MinigameEventsGameUIStore,
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly configStore = inject(DomainStoreTypes.Config),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  private get experiment() {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.MinigameEventsAds);
  }

  /**
   * Event types other than these two get no ad between flips, whatever the experiment says.
   */
  isFlipInterstitialEnabled(eventType: MinigameEventType): boolean {
    if (eventType === MinigameEventType.WordHunt) return this.experiment.getVariable('i12_flip_enabled');
    return eventType === MinigameEventType.MemoryMatch && this.experiment.getVariable('match_flip_enabled');
  }

  /** The number of flips from one ad to the next. */
  getInterstitialFlipFrequency(eventType: MinigameEventType, stage: number): number {
    const { experiment } = this;
    const isHunt = eventType === MinigameEventType.WordHunt;
    const byStage = experiment.getVariable(isHunt ? 'i12_flip_frequency' : 'match_flip_cooldown');
    // A stage that is missing from the table, or stands there as 0, falls through to the config
    // number. With { '2': 5 }, stage 2 gives 5 and stage 3 gives the config's value.
    return byStage[String(stage)] || this.configStore.getNumber('MinigameEventsInterstitialFlipFrequency');
  }

  private canShow({ currentStage }: MinigameEvent): boolean {
    const { debugAdsEnabled, initialized, isLockedAnimationState } = this.store;
    // The unlock stage itself is included: with 2, ads begin once currentStage is 2.
    const isUnlocked = currentStage >= this.experiment.getVariable('i12_unlock_stage');
    // A running ad holds a lock as well, so this also keeps a second ad from starting on top of
    // the first.
    return initialized && !this.economyStore.hasNoAds && isUnlocked && !isLockedAnimationState && debugAdsEnabled;
  }

  /** Counts a flip, a pair or a word that has been celebrated. Answers the ad that it brings, if any. */
  showFlipInterstitialIfRequired(
    game: MinigameEventsGameModel,
    event: MinigameEvent,
    isWordCompletion: boolean,
    firstUseStage: BoardFTUEStageWordFlip,
    flipType: MinigameEventsFlipType,
    onLoading?: OnLoading,
  ): Promise<void> | undefined {
    // Flips that are refused here are not counted, so the counter stands still while ads are off
    // or the board is locked.
    if (!this.isFlipInterstitialEnabled(event.eventType) || !this.canShow(event)) return undefined;
    const frequency = this.getInterstitialFlipFrequency(event.eventType, event.currentStage);
    // Looks one flip ahead without counting it yet. With a frequency of 5, a counter of 4 makes
    // this flip due, while 3 only goes up to 4 and brings nothing.
    const isDue = this.store.flipInterstitialCount + 1 >= frequency;
    // The returns in this block leave the counter as it is, so an ad that is put off stays due and
    // the next suitable flip brings it. A celebrated word skips these checks.
    if (isDue && !isWordCompletion) {
      const isFirstUse = firstUseStage !== BoardFTUEStageWordFlip.NotInFTUE;
      if (isFirstUse || flipType === MinigameEventsFlipType.SparkFlip) {
        this.trackDeferral(game, event, isFirstUse ? 'ftue' : 'spark');
        return undefined;
      }
      // Other kinds of flip put the ad off too, but without tracking a deferral.
      if (flipType !== MinigameEventsFlipType.NormalFlip) return undefined;
    }
    // Holds for a celebrated word as well, as long as another word is still being celebrated.
    if (isDue && this.store.isCelebrating) return undefined;
    runInAction(() => (this.store.flipInterstitialCount += 1));
    return this.store.flipInterstitialCount < frequency ? undefined : this.interrupt(game, event, onLoading);
  }

  private async interrupt(
    game: MinigameEventsGameModel,
    event: MinigameEvent,
    onLoading: OnLoading | undefined,
  ): Promise<void> {
    // From now on: a flip that follows quickly would be covered by the ad.
    this.store.lock('ad');
    // freeBoard clears all locks, so a missing 'ad' lock after this wait means that the board was
    // left. Both early returns below skip the reset: with a frequency of 5 the counter stays at 5,
    // and the next flip that counts is due at once.
    await TimeUtils.sleep(kAroundAd);
    // The player has left the board.
    if (!this.store.isShowingAd) return;
    // The end of the last celebration asks again.
    if (this.store.isCelebrating) return this.store.unlock('ad');
    if (await this.showInterstitial(onLoading)) this.trackView(game, event, 'intermittent');
    // Resets even where no ad was shown, so a failed ad is not tried again on the next flip but
    // after a full round of flips.
    this.resetCount();
    // What follows is meant for a word flip event whose last flip is spent; showInterstitial has
    // released the lock by now.
    if (!event.isWordFlip || event.resourceAmount > 0) return;
    await TimeUtils.sleep(kAroundAd);
    // The tooltip is the fallback: it comes where the suggestion is switched off or had nothing to
    // offer.
    if (this.store.isAtuxPostFlipEnabled && (await this.store.showATUX(event))) return;
    this.eventEmitterService.emit(AppEvents.ShowMinigameEventsResourcesTooltip);
  }

  /** Answers whether an ad was shown. */
  async showPostGameInterstitialIfRequired(
    game: MinigameEventsGameModel,
    event: MinigameEvent,
    isWin: boolean,
  ): Promise<boolean> {
    if (!this.store.isPostGameInterstitialEnabled || !this.canShow(event)) return false;
    const isShown = await this.showInterstitial();
    if (isShown) this.trackView(game, event, isWin ? 'postboard_win' : 'postboard_lose');
    // An attempt without an ad also starts the count anew, whereas a refusal above leaves the
    // counter alone.
    this.resetCount();
    return isShown;
  }

  /** Never fails. */
  async showInterstitial(onLoading?: OnLoading): Promise<boolean> {
    const ads = nativeModule<RNAdsBridge>('RNAdsBridge');
    // interrupt already holds this lock when it calls. Locks are kept in a set, so adding it again
    // changes nothing and the single unlock below releases it.
    this.store.lock('ad');
    onLoading?.(true);
    try {
      // A missing native module or method, a rejected call, a timeout and an empty answer all come
      // out as false.
      return (
        (await promiseWithTimeout(
          ads?.showInterstitialAd?.().catch(this.report) ?? Promise.resolve(false),
          kLongestAd,
          false,
        )) ?? false
      );
    } finally {
      // In finally, so that neither the loading state nor the lock outlives a failed ad.
      onLoading?.(false);
      this.store.unlock('ad');
    }
  }

  /**
   * An arrow function, because it is handed to catch unbound and still needs its own this. Its
   * false becomes the answer of the failed call.
   */
  private readonly report = (error: unknown): false => {
    this.loggingService.error(this.store.name, `Tile flip Interstitial error: ${String(error)}`);
    return false;
  };

  private resetCount(): void {
    runInAction(() => (this.store.flipInterstitialCount = 0));
  }

  /**
   * The flips left to the player: the event's balance for word flips, otherwise what remains on
   * the board.
   */
  private valueOf(game: MinigameEventsGameModel, event: MinigameEvent): number {
    return event.isWordFlip ? event.resourceAmount : game.memoryMatchRemainingFlips;
  }
  /**
   * The deferred flip is not in the counter that is sent: with a frequency of 5, the first
   * deferral reports 4.
   */
  private trackDeferral(
    game: MinigameEventsGameModel,
    event: MinigameEvent,
    reason: MinigameInterstitialAdDeferralReason,
  ): void {
    MinigameEventsTaxonomy.trackInterstitialAdDeferred(
      event.eventType,
      MinigameInterstitialAdSource.intermittent,
      MinigameInterstitialAdDeferralReason[reason],
      this.store.flipInterstitialCount,
      this.valueOf(game, event),
      event.eventIdAndStageForTaxonomy,
    );
  }
  private trackView(game: MinigameEventsGameModel, event: MinigameEvent, source: MinigameInterstitialAdSource): void {
    MinigameEventsTaxonomy.trackInterstitialAdViewed(
      event.eventType,
      MinigameInterstitialAdSource[source],
      this.store.flipInterstitialCount,
      this.valueOf(game, event),
      event.eventIdAndStageForTaxonomy,
    );
  }
}
