import { action, observable } from 'mobx';
import {
  DependencyContainer,
  DomainStoreTypes,
  inject,
  InjectableBase,
  ScreenStoreTypes,
  ServiceTypes,
} from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { serialisable, set } from '@/core/model';
import { loc } from '@/core/text/loc';
import { AfterTurnCellType, AfterTurnNavigationSource } from '@/features/after-turn';
import { BlockerType } from '@/ui/dialog/stack/DialogRequestParams';
import type { MinigameEvent } from '../../models/MinigameEvent';
import { MinigameEventType } from '../../models/minigameNames';
import { MinigameEventsFlipType } from '../board/MinigameEventsFlipType';
import type { MinigameEventsGameModel } from '../board/MinigameEventsGameModel';
import { BoardFTUEStageWordFlip } from '../firstUseStages';
import { Interstitials } from './Interstitials';
import '../texts/minigameBoardTexts';

/** Told with the board and its event when a word has been celebrated: then an ad may come. */
export const MinigameEventsAdSurfacingPointEvent = {
  WordCompletionFlip: 'MinigameEventsAdSurfacingPointEvent.WordCompletionFlip',
} as const;

/** The last turns of a board of pairs stand in the warning colour. */
const kFewFlips = 3;

type Lock = 'ad' | 'hearts' | 'tour';

/** What goes on around a minigame's board: ads, and moments in which nothing may be turned over. */
export class MinigameEventsGameUIStore extends InjectableBase {
  /** Since the last ad. */
  @serialisable() @observable accessor flipInterstitialCount = 0;
  /** Things of collections that were offered after a board. */
  @serialisable(set()) readonly seenCollectionIdList = observable.set<string>();
  @observable accessor debugViewsEnabled = false;
  @observable accessor debugAdsEnabled = true;

  private readonly locks = observable.set<Lock>();
  /** Words that are being celebrated. */
  private readonly celebrations = observable.set<object>([], { deep: false });
  private readonly interstitials = new Interstitials(this);

  constructor(
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
  ) {
    super(ScreenStoreTypes.MinigameEventsGame);
    this.awaitDependenciesAndInit();
  }

  override initDefaultValues(): void {
    const onWordCelebrated = (game: MinigameEventsGameModel, event: MinigameEvent) =>
      void this.showFlipInterstitialIfRequired(game, event, true);
    this.eventEmitterService.addListener(MinigameEventsAdSurfacingPointEvent.WordCompletionFlip, onWordCelebrated);
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    // Collections load later, or not at all.
    const activeItems = () => DependencyContainer.find(DomainStoreTypes.Collections)?.activeCollectionsItems;
    this.follow('activeCollectionsItems', activeItems, items => items?.length && this.purgeCollectionIdList());
  }

  override forgetPlayer(): void {
    this.freeBoard();
  }

  // Moments in which the board waits

  /** No tile can be turned over, and no ad begins. */
  get isLockedAnimationState(): boolean {
    return this.locks.size > 0;
  }
  get isShowingAd(): boolean {
    return this.locks.has('ad');
  }
  @action lock(reason: Lock): void {
    this.locks.add(reason);
  }
  @action unlock(reason: Lock): void {
    this.locks.delete(reason);
  }
  /** The board has gone, and all that moved on it. */
  @action freeBoard(): void {
    this.locks.clear();
    this.celebrations.clear();
  }

  get isCelebrating(): boolean {
    return this.celebrations.size > 0;
  }
  /** Answers what ends it. */
  @action celebrate(): () => void {
    const celebration = {};
    this.celebrations.add(celebration);
    return action(() => void this.celebrations.delete(celebration));
  }

  // Ads

  get optimizationAds() {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.MinigameEventsAds);
  }
  get optimizationSurfacing() {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.MinigameEventsSurfacing);
  }
  get isWordFlipInterstitialEnabled(): boolean {
    return this.isFlipInterstitialEnabled(MinigameEventType.WordHunt);
  }
  get isMemoryMatchInterstitialEnabled(): boolean {
    return this.isFlipInterstitialEnabled(MinigameEventType.MemoryMatch);
  }
  get isPostGameInterstitialEnabled(): boolean {
    return this.optimizationAds.getVariable('i12_postgame_enabled');
  }
  /** Counted from 0. */
  get interstitialUnlockStage(): number {
    return this.optimizationAds.getVariable('i12_unlock_stage');
  }
  get isAtuxPostFlipEnabled(): boolean {
    return this.optimizationSurfacing.getVariable('atux_postflip_enabled');
  }
  isFlipInterstitialEnabled(eventType: MinigameEventType): boolean {
    return this.interstitials.isFlipInterstitialEnabled(eventType);
  }
  getInterstitialFlipFrequency(eventType: MinigameEventType, stage: number): number {
    return this.interstitials.getInterstitialFlipFrequency(eventType, stage);
  }

  /** Answers nothing where no ad comes, otherwise what settles when it and all that follows it are over. */
  showFlipInterstitialIfRequired(
    game: MinigameEventsGameModel,
    event: MinigameEvent,
    isWordCompletion: boolean,
    firstUseStage: BoardFTUEStageWordFlip = BoardFTUEStageWordFlip.NotInFTUE,
    flipType: MinigameEventsFlipType = MinigameEventsFlipType.WordCompletionFlip,
    onLoading?: (isLoading: boolean) => void,
  ): Promise<void> | undefined {
    return this.interstitials.showFlipInterstitialIfRequired(
      game,
      event,
      isWordCompletion,
      firstUseStage,
      flipType,
      onLoading,
    );
  }
  showPostGameInterstitialIfRequired(
    game: MinigameEventsGameModel,
    event: MinigameEvent,
    isWin: boolean,
  ): Promise<boolean> {
    return this.interstitials.showPostGameInterstitialIfRequired(game, event, isWin);
  }
  showInterstitial(onLoading?: (isLoading: boolean) => void): Promise<boolean> {
    return this.interstitials.showInterstitial(onLoading);
  }

  // After a flip that was the last

  /** Answers whether there was anything to suggest. */
  async showATUX({ eventType }: MinigameEvent): Promise<boolean> {
    const afterTurn = DependencyContainer.find(ScreenStoreTypes.AfterTurn);
    const metadata = {
      blockerType: BlockerType.Standard,
      headerText: loc('minigame_events_board_atux_header'),
      leadingCellTypeOverrides: this.getLeadingCellTypeOverrides(eventType),
    };
    return (await afterTurn?.showDialog(AfterTurnNavigationSource.MinigameBoard, metadata)) ?? false;
  }
  getLeadingCellTypeOverrides(eventType: MinigameEventType): AfterTurnCellType[] | undefined {
    return eventType === MinigameEventType.WordHunt ? [AfterTurnCellType.WordHuntResourceBuythrough] : undefined;
  }
  getMemoryMatchFlipsThreshold(): number {
    return kFewFlips;
  }

  // Things of collections

  @action addSeenCollectionId(productIdentifier: string): void {
    this.seenCollectionIdList.add(productIdentifier);
  }
  hasSeenCollectionId(productIdentifier: string): boolean {
    return this.seenCollectionIdList.has(productIdentifier);
  }
  /** Those of collections that are over. */
  @action purgeCollectionIdList(): void {
    const items = DependencyContainer.find(DomainStoreTypes.Collections)?.activeCollectionsItems ?? [];
    const active = new Set(items.map(({ product_identifier }) => product_identifier));
    for (const id of this.seenCollectionIdList) if (!active.has(id)) this.seenCollectionIdList.delete(id);
  }

  // For developers

  @action toggleDebugViews(): void {
    this.debugViewsEnabled = !this.debugViewsEnabled;
  }
  @action toggleDebugAds(): void {
    this.debugAdsEnabled = !this.debugAdsEnabled;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    MinigameEventsGameUIStore: MinigameEventsGameUIStore;
  }
}

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [MinigameEventsAdSurfacingPointEvent.WordCompletionFlip]: [game: MinigameEventsGameModel, event: MinigameEvent];
  }
}
