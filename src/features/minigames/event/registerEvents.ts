import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { isTurnOfDevice } from '@/core/remote-storage/DeviceTurns';
import { carouselPages, featureSections, standInForPlus } from '@/features/games-list';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { routes } from '@/shell/navigation/routes';
import { featurePart } from '@/ui/featurePart';
import { PopupContentKey } from '@/ui/popups/first-use/PopupContentKey';
import { popupContents } from '@/ui/popups/first-use/popupContents';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import { MinigameEventType } from '../models/minigameNames';
import { kMinigameEventsCellHeight } from './home/kMinigameEventsCellHeight';

const MinigameEventsHudButton = featurePart('MinigameEventsHudButton', () => import('./home/MinigameEventsHudButton'));
const MinigameEventsHeader = featurePart('MinigameEventsHeader', () => import('./home/MinigameEventsHeader'));
const MinigameEventsCell = featurePart('MinigameEventsCell', () => import('./home/MinigameEventsCell'));
const MinigameEventsCarouselCell = featurePart(
  'MinigameEventsCarouselCell',
  () => import('./home/MinigameEventsCarouselCell'),
);

const store = () => DependencyContainer.get(ScreenStoreTypes.MinigameEvents);

/** Undefined until the events are known. */
const isHudButtonShown = (): boolean | undefined => {
  const events = DependencyContainer.get(DomainStoreTypes.MinigameEvents);
  return store().initialized && events.initialized ? store().shouldShowHudButton.value : undefined;
};

/** The ways into an event, and its page. */
export function registerEvents(): void {
  routes.register(NavigationRouteName.LoggedIn, {
    [NavigationRouteName.MinigameEventsLanding]: {
      load: () => import('./landing/MinigameEventsLandingScreen'),
      options: { headerShown: false },
    },
  });
  registerOnHome();
  registerPopups();
}

function registerOnHome(): void {
  standInForPlus.register({ isShown: isHudButtonShown, Button: MinigameEventsHudButton });
  featureSections.register({
    type: 'MinigameEvents',
    // Only events that can be gone on with have a row.
    isShown: () => store().gameslistCellSection.length > 0,
    isWaiting: () => true,
    rows: () => store().gameslistCellSection,
    Header: MinigameEventsHeader,
    Cell: MinigameEventsCell,
    height: kMinigameEventsCellHeight,
  });
  for (const section of Object.values(MinigameEventType)) {
    carouselPages.register({
      section,
      isShown: () =>
        store().shouldShowFeatureCarouselCell && store().getFeatureCarouselMinigameEvent(section) !== undefined,
      Cell: MinigameEventsCarouselCell,
    });
  }
}

/** Each comes once an event: what another device has shown does not come again. */
function registerPopups(): void {
  const isDueHere = async (key: PopupContentKey, isDue: () => boolean) => {
    const isShared = await DependencyContainer.get(DomainStoreTypes.RemoteStorage).knowsOtherDevices();
    return isShared && isDue() && (await isTurnOfDevice(key)) && isDue();
  };
  popupContents.register({
    [PopupContentKey.MinigameEventsStart]: {
      group: PopupGroup.News,
      shouldShow: () => isDueHere(PopupContentKey.MinigameEventsStart, () => store().shouldShowMinigameStart),
      show: () => store().handlePopupEventStartDialog(),
    },
    [PopupContentKey.MinigameEventsEnd]: {
      group: PopupGroup.News,
      shouldShow: () => isDueHere(PopupContentKey.MinigameEventsEnd, () => store().shouldShowMinigameEnd),
      show: () => store().handlePopupEventEndDialog(),
    },
  });
}
