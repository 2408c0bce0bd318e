import { compareStructural, computed } from 'mobx';
import { GameType } from '@/core/bridge/GameType';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { ExplainedValue } from '@/core/explained/ExplainedValue';
import type { GameModel } from '@/features/games';
import type { MinigameEvent } from '../../models/MinigameEvent';
import { MinigameEventType } from '../../models/minigameNames';
import type { RecordHolder } from './EventRecords';

const events = () => DependencyContainer.get(DomainStoreTypes.MinigameEvents);

const isClassicMoveDue = (game: GameModel): boolean => game.gameType === GameType.Classic && game.isLocalPlayersTurn;

const isRunning = ({ isComplete, isExpired }: MinigameEvent): boolean => !isComplete && !isExpired;

/** The carousel's pages bear the names of the kinds. */
const kinds: readonly string[] = Object.values(MinigameEventType);

/** Where events show themselves on home. */
export class EventPlaces {
  constructor(private readonly holder: RecordHolder) {}

  private get surfacing() {
    const optimizationStore = DependencyContainer.get(DomainStoreTypes.Optimization);
    return optimizationStore.getOptimization(ColdLaunchOptimizations.MinigameEventsSurfacing);
  }

  private get hasResourceEvent(): boolean {
    return events().minigameResourceEvent?.challengeModel.isExpired === false;
  }

  get hasSeenAnyStartDialog(): boolean {
    return [...this.holder.minigameEventData.values()].some(record => record.hasShownStartOfEventDialog);
  }

  // Home's button

  /** Complete events keep it until they end. */
  get hudButtonMinigameEvent(): MinigameEvent | undefined {
    return this.firstOf(events().minigameEvents.filter(event => !event.isExpired));
  }

  /** The event whose points the board shows: that of home's button, or the next one once that is complete. */
  get eventOnBoard(): MinigameEvent | undefined {
    return this.firstOf(events().minigameEvents.filter(isRunning));
  }

  private firstOf(candidates: readonly MinigameEvent[]): MinigameEvent | undefined {
    const priority = this.surfacing.getVariable('hud_event_priority');
    if (!priority?.length) return candidates.find(({ eventType }) => events().isEventTypeEnabled(eventType));
    return priority.flatMap(kind => candidates.find(({ eventType }) => eventType === kind) ?? [])[0];
  }

  get shouldShowHudButton(): ExplainedValue<boolean> {
    const gameStore = DependencyContainer.get(DomainStoreTypes.Game);
    const isMocked = DependencyContainer.find(DomainStoreTypes.MinigameEventsMock)?.isMockDataEnabled ?? false;
    if (!events().isEnabled) return new ExplainedValue(false, 'events_enabled is false');
    if (!this.hasResourceEvent) return new ExplainedValue(false, 'no resource event active');
    if (!this.surfacing.getVariable('event_hud_enabled') && !isMocked) {
      return new ExplainedValue(false, 'event_hud_enabled is false');
    }
    const canEarn = () => gameStore.getActiveGames(game => isClassicMoveDue(game) && game.hasValidUsers).length > 0;
    if (!this.hasSeenAnyStartDialog && !canEarn()) {
      return new ExplainedValue(false, 'Never seen any start dialog with no classic moves available');
    }
    return new ExplainedValue(this.hudButtonMinigameEvent !== undefined, 'hudButtonMinigameEvent');
  }

  // The dialog that introduces an event

  get nextSurfaceableStartDialog(): MinigameEvent | undefined {
    return events().minigameEvents.find(
      event =>
        isRunning(event) && this.holder.minigameEventData.get(event.challengeId)?.hasShownStartOfEventDialog === false,
    );
  }

  get shouldShowMinigameStart(): boolean {
    if (!events().isEnabled || !this.hasResourceEvent || !this.nextSurfaceableStartDialog) return false;
    const gameStore = DependencyContainer.get(DomainStoreTypes.Game);
    return this.hasSeenAnyStartDialog || gameStore.getActiveGames(isClassicMoveDue).length > 0;
  }

  // The list and the carousel

  get shouldShowGameListSection(): boolean {
    return this.surfacing.getVariable('game_list_section_enabled');
  }

  get shouldShowFeatureCarouselCell(): boolean {
    return events().isEnabled && this.surfacing.getVariable('feature_carousel_enabled');
  }

  /** The rows stay the same objects as long as the events do. */
  @computed({ equals: compareStructural }) get gameslistCellSection(): readonly { readonly id: number }[] {
    if (!this.shouldShowGameListSection || !events().isEnabled || !events().challengesFetched) return [];
    return events()
      .minigameEventsEndingEarliest.filter(isRunning)
      .filter(({ hasPayToPlayMinigameInProgress, hasResource }) => hasResource || hasPayToPlayMinigameInProgress)
      .map(({ challengeId }) => ({ id: challengeId }));
  }

  readonly getFeatureCarouselMinigameEvent = (section: string): MinigameEvent | undefined =>
    kinds.includes(section)
      ? events().minigameEventsEndingEarliest.find(event => event.eventType === section && isRunning(event))
      : undefined;
}
