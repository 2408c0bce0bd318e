import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { isTurnOfDevice } from '@/core/remote-storage/DeviceTurns';
import { loadedWithTexts } from '@/core/text/translations';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { PopupContentKey } from '@/ui/popups/first-use/PopupContentKey';
import type { MinigameEventsUIStore } from '../../stores/MinigameEventsUIStore';
import type { MinigameEventData } from './MinigameEventData';

/** Whatever points at something on an event's screens. */
const hideEvents = [
  AppEvents.HideMinigameEventsBoardFtueWordListTooltip,
  AppEvents.HideMinigameEventsBoardMemoryMatchTooltip,
  AppEvents.HideMinigameEventsHeartGaugeTooltip,
  AppEvents.HideMinigameEventsLandingScreenEarningDoobersTooltip,
  AppEvents.HideMinigameEventsResourcesMemoryMatchTooltip,
  AppEvents.HideMinigameEventsResourcesTooltip,
  AppEvents.HideMinigameEventsStageRewardTooltip,
];

const eventScreens: readonly unknown[] = [
  NavigationRouteName.MinigameEventsGame,
  NavigationRouteName.MinigameEventsLanding,
];

/** Where the player goes from the dialog. */
export const EndDialogResult = { showCollections: 'showCollections', showStartDialog: 'showStartDialog' } as const;

/** Tells players how far they came in an event that is over. */
export class EventEnd {
  private isTelling = false;

  constructor(private readonly store: MinigameEventsUIStore) {}

  /** The event whose screen the player has open. Observable. */
  get openEventId(): number | undefined {
    const { currentRoute } = DependencyContainer.get(ServiceTypes.Navigation);
    return eventScreens.includes(currentRoute) ? this.store.lastShownScreenForEventId : undefined;
  }

  /** The records of events that are over, if the player has played them or looks at them. */
  private get due(): readonly MinigameEventData[] {
    const events = DependencyContainer.get(DomainStoreTypes.MinigameEvents);
    // Before the server's first answer nobody knows what time it is there.
    if (!events.challengesFetched) return [];
    return [...this.store.minigameEventData.values()].filter(record => {
      const { challengeId, hasShownEndOfEventDialog, totalMovesMade } = record;
      const isMeant = totalMovesMade > 0 || challengeId === this.openEventId;
      return !hasShownEndOfEventDialog && isMeant && events.getMinigameEvent(challengeId)?.isExpired === true;
    });
  }

  get nextSurfaceableEndDialog(): MinigameEventData | undefined {
    return this.due[0];
  }

  get shouldShowMinigameEnd(): boolean {
    return this.nextSurfaceableEndDialog !== undefined;
  }

  /** On the event's own screens it comes at once, also where others have ended with it. */
  get dueOnScreen(): MinigameEventData | undefined {
    const { openEventId } = this;
    return this.due.find(({ challengeId }) => challengeId === openEventId);
  }

  readonly showMinigameEndDialog = async (record: MinigameEventData): Promise<void> => {
    const event = DependencyContainer.get(DomainStoreTypes.MinigameEvents).getMinigameEvent(record.challengeId);
    if (!event || this.isTelling) return;
    this.isTelling = true;
    // It shows in any case, since the event's page has to close. Another device at home stays quiet then.
    void isTurnOfDevice(PopupContentKey.MinigameEventsEnd);
    const isSamePlayer = samePlayer();
    try {
      const { showEndDialog } = await loadedWithTexts(import('../dialogs/eventDialogs'));
      const eventEmitterService = DependencyContainer.get(ServiceTypes.EventEmitter);
      for (const hide of hideEvents) eventEmitterService.emit(hide);
      await DependencyContainer.get(ScreenStoreTypes.Dialog).dismissAll();
      if (!isSamePlayer()) return;
      const dialog = showEndDialog({ minigameEvent: event });
      await dialog.whenDismissed;
      if (!isSamePlayer()) return;
      this.store.changeEventData(record.challengeId, { hasShownEndOfEventDialog: true });
      DependencyContainer.get(ServiceTypes.Navigation).navigateToRoot();
      if (dialog.result === EndDialogResult.showStartDialog) void this.store.handlePopupEventStartDialog();
      if (dialog.result === EndDialogResult.showCollections && event.collectionsId) {
        void DependencyContainer.find(ScreenStoreTypes.Collections)?.displayCollectionById(event.collectionsId, true);
      }
    } finally {
      this.isTelling = false;
    }
  };
}
