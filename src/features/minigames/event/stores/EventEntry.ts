import { runInAction } from 'mobx';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { isTurnOfDevice } from '@/core/remote-storage/DeviceTurns';
import { loadedWithTexts } from '@/core/text/translations';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { comesTrue } from '@/core/utils/comesTrue';
import type { DeepLinkInfo } from '@/shell/links/DeepLinkInfo';
import { DeepLinkScreen } from '@/shell/links/vocabulary/DeepLinkScreen';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { PopupContentKey } from '@/ui/popups/first-use/PopupContentKey';
import type { MinigameEvent } from '../../models/MinigameEvent';
import { kNavigationPropsKeyMinigameEvent, kNavigationPropsKeySourceOfEntry } from '../../models/minigameNames';
import type { MinigameEventsUIStore } from '../../stores/MinigameEventsUIStore';
import { MinigameEventsFeatureTaxonomy } from '../../taxonomy/words';
import { awaitedEvent } from './awaitedEvent';

/** For the board: then the event's page opens. */
const kPatience = kSecondInMillis;

const { GameList, MinigameEventsGame, MinigameEventsLanding } = NavigationRouteName;

/** What the dialog answers when the player wants to go on to the event. */
export const kGoOn = 1;

/** Leads players into an event. There is one way in at a time: a newer one takes the place of an older. */
export class EventEntry {
  /** Where the player is on the way to. */
  private target: number | undefined;

  constructor(private readonly store: MinigameEventsUIStore) {}

  forgetPlayer(): void {
    this.target = undefined;
  }

  get isUnderWay(): boolean {
    return this.target !== undefined;
  }

  readonly showMinigameEvents = async (
    event: MinigameEvent | undefined,
    fromSource: string,
    navigateToBoard = false,
  ): Promise<void> => {
    const details = { fromSource, minigameEvent: event?.challengeId, navigateToBoard };
    DependencyContainer.get(ServiceTypes.Logging).leaveBreadcrumb('MinigameEventsUIStore.showMinigameEvents', details);
    if (!event || event.challengeId === this.target) return;
    const { challengeId } = event;
    this.target = challengeId;
    const isOnTheWay = () => this.target === challengeId;
    try {
      this.fetchBoard(event);
      await this.clearTheWay();
      if (isOnTheWay() && (await this.introduce(event, isOnTheWay)) && isOnTheWay()) {
        await this.open(event, fromSource, navigateToBoard, isOnTheWay);
      }
    } finally {
      if (isOnTheWay()) this.target = undefined;
    }
  };

  private fetchBoard({ challengeId, isComplete }: MinigameEvent): void {
    const boards = DependencyContainer.get(DomainStoreTypes.MinigameEventsGame);
    const isThere = boards.minigameBoardData.get(challengeId)?.isCompleted === false;
    if (!isThere && !isComplete) void boards.fetchBoardForMinigameEventId(challengeId);
  }

  private async clearTheWay(): Promise<void> {
    const navigationService = DependencyContainer.get(ServiceTypes.Navigation);
    await DependencyContainer.get(ScreenStoreTypes.Dialog).dismissAll();
    const { currentRoute } = navigationService;
    if (currentRoute !== GameList && currentRoute !== MinigameEventsLanding) navigationService.navigateToRoot();
  }

  /** The event once, and each kind of event once. Answers whether the player goes on. */
  private async introduce(event: MinigameEvent, isOnTheWay: () => boolean): Promise<boolean> {
    const record = this.store.initializeEventData(event.challengeId);
    const kind = this.store.initializeEventTypeData(event.challengeId);
    if (record?.hasShownStartOfEventDialog !== false && kind?.hasShownGameTypeIntroFTUE !== false) return true;
    // Another device may have done so.
    await DependencyContainer.get(DomainStoreTypes.RemoteStorage).knowsOtherDevices();
    if (record?.hasShownStartOfEventDialog === false && !(await this.announce(event))) return false;
    if (!isOnTheWay()) return false;
    if (kind?.hasShownGameTypeIntroFTUE !== false) return true;
    const { showIntro } = await loadedWithTexts(import('../../tours/entry/entryTours'));
    const dialog = showIntro({ isForcedFTUE: true, minigameEvent: event });
    await dialog.whenDismissed;
    if (!dialog.result) return false;
    runInAction(() => (kind.hasShownGameTypeIntroFTUE = true));
    return true;
  }

  private async announce(event: MinigameEvent): Promise<boolean> {
    // The player has asked for it here. Another device at home stays quiet then.
    void isTurnOfDevice(PopupContentKey.MinigameEventsStart);
    const { hudButtonMinigameEvent, minigameEventTypeData } = this.store;
    const isForcedFTUE = ![...minigameEventTypeData.values()].some(kind => kind.hasShownGameTypeIntroFTUE);
    const { showStartDialog } = await loadedWithTexts(import('../dialogs/eventDialogs'));
    const isSamePlayer = samePlayer();
    const dialog = showStartDialog({ isForcedFTUE, minigameEvent: event });
    await dialog.whenDismissed;
    if (!isSamePlayer()) return false;
    // A player who closes the app instead of the dialog is told again.
    this.store.changeEventData(event.challengeId, { hasShownStartOfEventDialog: true });
    const goesOn = dialog.result === kGoOn;
    const isOnButton = hudButtonMinigameEvent?.challengeId === event.challengeId;
    // After a "Later" the button waits until the player looks for it.
    if (!goesOn || !isForcedFTUE || !isOnButton) return goesOn;
    const { showHudTour } = await loadedWithTexts(import('../../tours/entry/entryTours'));
    return (await showHudTour(event)) ?? true;
  }

  private async open(
    event: MinigameEvent,
    fromSource: string,
    navigateToBoard: boolean,
    isWanted: () => boolean,
  ): Promise<void> {
    const navigationService = DependencyContainer.get(ServiceTypes.Navigation);
    const kind = this.store.initializeEventTypeData(event.challengeId);
    // A board that has yet to be paid for begins on the event's page.
    const isClosed = event.isPayToPlay && !event.hasActiveKey;
    const isBoardWanted = navigateToBoard || (event.isWordFlip && kind?.hasSeenMinigameBoardFTUE === true);
    const hasBoard = isBoardWanted && !isClosed && (await this.whenBoardIsThere(event.challengeId));
    if (!isWanted()) return;
    const params = { [kNavigationPropsKeyMinigameEvent]: event, [kNavigationPropsKeySourceOfEntry]: fromSource };
    if (hasBoard) await navigationService.showModal(MinigameEventsGame, params);
    else await navigationService.navigate({ routeName: MinigameEventsLanding, params });
  }

  /** Answers false where it takes too long. */
  private whenBoardIsThere(challengeId: number): Promise<boolean> {
    const boards = DependencyContainer.get(DomainStoreTypes.MinigameEventsGame);
    return comesTrue(() => boards.hasBoard(challengeId), kPatience);
  }

  /** Only to events that run. One that the link does not name is that of home's button. */
  readonly executeDeepLink = async ({ info }: Pick<DeepLinkInfo, 'info'>): Promise<void> => {
    await this.store.whenInitialized;
    const { qv_minigame_event_id: id, qv_screen } = info;
    const events = DependencyContainer.get(DomainStoreTypes.MinigameEvents);
    const event = await awaitedEvent(() =>
      id === undefined
        ? this.store.hudButtonMinigameEvent
        : events.minigameEvents.find(({ challengeId, isExpired }) => challengeId === Number(id) && !isExpired),
    );
    const { deeplinkGame, deeplinkLanding } = MinigameEventsFeatureTaxonomy;
    const source = qv_screen === DeepLinkScreen.MinigameEventsLanding ? deeplinkLanding : deeplinkGame;
    if (event) await this.showMinigameEvents(event, source, qv_screen === DeepLinkScreen.MinigameEventsGame);
  };
}
