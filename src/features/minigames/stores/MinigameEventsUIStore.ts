import { action, computed, observable } from 'mobx';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { serialisable } from '@/core/model';
import { BoardRequests } from '../earning/BoardRequests';
import { BoardTip, kBoardTips } from '../earning/BoardTip';
import type { MinigameEvent } from '../models/MinigameEvent';
import { EventPictures } from './EventPictures';

/** What all of the player's devices share. */
interface Marks {
  readonly gameboardEarnEventPointTooltipFTUEState?: number;
  readonly hasEarnedEventPointsFTUE?: boolean;
}

/** What players see of minigame events. It only holds the parts together: each does its work in a file of its own. */
export class MinigameEventsUIStore extends InjectableBase {
  /** How often the board has explained points on tiles. */
  @serialisable() @observable accessor gameboardEarnEventPointTooltipFTUEState = 0;
  @serialisable() @observable accessor hasEarnedEventPointsFTUE = false;
  /** For developers: some tiles of each draw carry points. */
  @observable accessor debugGuaranteedTileDoobers = false;

  private readonly pictures = new EventPictures();
  private readonly boardRequests = new BoardRequests(this);
  private readonly boardTip = new BoardTip(this);

  constructor(
    private readonly minigameEventsStore = inject(DomainStoreTypes.MinigameEvents),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
  ) {
    super(ScreenStoreTypes.MinigameEvents);
    this.awaitDependenciesAndInit();
  }

  override initDefaultValues(): void {
    this.eventEmitterService.addListener(HybridAppEvents.MinigameEventsOnDraw, this.handleTileDraw);
    this.eventEmitterService.addListener(HybridAppEvents.MinigameEventsOnPlay, this.handleTilePlay);
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
  }

  // Which event comes first

  /** On home's button and on the board. */
  @computed get hudButtonMinigameEvent(): MinigameEvent | undefined {
    const events = this.minigameEventsStore.minigameEvents.filter(({ isExpired }) => !isExpired);
    const surfacing = this.optimizationStore.getOptimization(ColdLaunchOptimizations.MinigameEventsSurfacing);
    const kinds = surfacing.getVariable('hud_event_priority');
    if (kinds.length === 0) return events[0];
    return kinds.flatMap(kind => events.find(({ eventType }) => eventType === kind) ?? [])[0];
  }

  /** Points wait until an event has introduced itself. */
  get hasSeenStartOfEventDialog(): boolean {
    return true;
  }

  // On the board of ordinary games

  readonly handleTileDraw = this.boardRequests.handleTileDraw;
  readonly handleTilePlay = this.boardRequests.handleTilePlay;
  get shouldShowGameboardFTUETooltip(): boolean {
    return this.boardTip.isDue;
  }
  readonly handlePopupEventGameboardFTUETooltip = this.boardTip.show;
  @action incrementGameboardTooltipFTUECounter(): void {
    this.gameboardEarnEventPointTooltipFTUEState += 1;
  }
  @action markEarnedEventPoints(): void {
    this.hasEarnedEventPointsFTUE = true;
  }

  // Pictures

  readonly minigameEventStaticImageSource = this.pictures.ofAllEvents;
  readonly getMinigameEventStaticImageSource = this.pictures.ofAllEvents;
  readonly minigameEventTypeImageSource = this.pictures.ofKey;
  readonly getMinigameEventTypeImageSource = this.pictures.ofKind;
  readonly getEventPointImageSource = this.pictures.ofPoint;
  readonly getResourceImageSource = this.pictures.ofResource;

  // With the player, on all devices

  buildLocalData(): Marks {
    const { gameboardEarnEventPointTooltipFTUEState, hasEarnedEventPointsFTUE } = this;
    return { gameboardEarnEventPointTooltipFTUEState, hasEarnedEventPointsFTUE };
  }
  /** What was seen once, on any device, stays so. */
  @action mergeStorageBlobWithLocal(marks: Marks): void {
    const shown = Math.min(Number(marks.gameboardEarnEventPointTooltipFTUEState) || 0, kBoardTips);
    if (shown > this.gameboardEarnEventPointTooltipFTUEState) this.gameboardEarnEventPointTooltipFTUEState = shown;
    if (marks.hasEarnedEventPointsFTUE) this.hasEarnedEventPointsFTUE = true;
  }

  // For developers

  debugClearMinigameEventsData(): void {}
  debugClearMinigameEventsTypeData(): void {}
}

declare module '@/core/container/Token' {
  interface Bound {
    MinigameEventsUIStore: MinigameEventsUIStore;
  }
}
