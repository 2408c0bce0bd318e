import { configRegistry } from '@/core/config/ConfigDefaults';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { debugSections } from '@/debug/debugSections';
import { afterTurnCards, AfterTurnCellType } from '@/features/after-turn';
import { featureSections, yourTurnLooks } from '@/features/games-list';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { featurePart } from '@/ui/featurePart';
import { PopupSurfacingEvent } from '@/ui/popups/PopupSurfacingEvent';
import { ScheduledPopup } from '@/ui/popups/ScheduledPopup';
import { scheduledPopups } from '@/ui/popups/ScheduledPopupLocalConfig';
import { configDefaults } from './configDefaults';
import { kMatchOfTheDayHeight } from './kMatchOfTheDayHeight';
import { MatchOfTheDayStore } from './stores/MatchOfTheDayStore';
import { MatchOfTheDayUIStore } from './stores/MatchOfTheDayUIStore';

const MatchOfTheDayCell = featurePart('MatchOfTheDayCell', () => import('./MatchOfTheDayCell'));
const MotdProgressBar = featurePart('MotdProgressBar', () => import('./MotdProgressBar'));

const onHome = { screens: [NavigationRouteName.GameList] };
const store = () => DependencyContainer.get(DomainStoreTypes.MatchOfTheDay);
const uiStore = () => DependencyContainer.get(ScreenStoreTypes.MatchOfTheDay);

/** An opponent for each day, and a box for playing them. */
export function registerMatchOfTheDay(): void {
  configRegistry.register(configDefaults);
  debugSections.register(() => import('./debug'));
  DependencyContainer.bind(DomainStoreTypes.MatchOfTheDay, MatchOfTheDayStore).bind(
    ScreenStoreTypes.MatchOfTheDay,
    MatchOfTheDayUIStore,
  );
  featureSections.register({
    type: 'MOTD',
    isShown: () => store().isAvailable,
    isWaiting: () => true,
    isLikely: () => store().isExpected,
    Cell: MatchOfTheDayCell,
    height: kMatchOfTheDayHeight,
  });
  yourTurnLooks.register({
    appliesTo: game =>
      game.isMotd && game.isCreatedByLocalPlayer && game.moveCountByLocalUser < store().userFacingNumMovesForReward,
    Right: MotdProgressBar,
  });
  afterTurnCards.register({
    cellType: AfterTurnCellType.Motd,
    canShow: () => store().isAvailable,
    load: () => import('./afterTurnCard'),
  });
  scheduledPopups.register({
    key: ScheduledPopup.MatchOfTheDayReward,
    // The store offers each box once a launch.
    config: { CanShowNextPopUp: true },
    shouldShow: () => uiStore().wantsRewardDialog(),
    show: () => uiStore().showReward(),
    surfacingRequirements: {
      [PopupSurfacingEvent.ColdLaunch]: onHome,
      [PopupSurfacingEvent.WarmLaunch]: onHome,
      [PopupSurfacingEvent.NavigateToGameList]: onHome,
      [PopupSurfacingEvent.PostMove]: { screens: [] },
    },
  });
}
