import { createElement } from 'react';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, UtilTypes } from '@/core/container';
import { experimentRegistry } from '@/core/experiments/ExperimentDefaults';
import { loc } from '@/core/text/loc';
import { debugSections } from '@/debug/debugSections';
import { afterTurnCards, AfterTurnCellType } from '@/features/after-turn';
import { boardData, boardDialogs, RNDialogName } from '@/features/board';
import { EnergyType, refillCounters } from '@/features/energy';
import { eventsOnTab, InGameEventsSectionStatus, sectionOfChallenge } from '@/features/events';
import { carouselPages, featureSections, GameListConstants } from '@/features/games-list';
import { duelLobby } from '@/features/parties';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { routes } from '@/shell/navigation/routes';
import { featurePart } from '@/ui/featurePart';
import { GameboardQuickPlayEventsModel } from './board/GameboardQuickPlayEventsModel';
import { ownBoardSteps } from './board/ownBoardSteps';
import { kQuickPlayBoardRequests, QuickPlayBoardRequests } from './board/QuickPlayBoardRequests';
import { experimentDefaults } from './experimentDefaults';
import { quickPlayRefills } from './QuickPlayEventsTaxonomy';
import { QuickPlayEventsLeaderboardStore } from './leaderboard/QuickPlayEventsLeaderboardStore';
import { QuickPlayEventsLeaderboardUIStore } from './leaderboard/QuickPlayEventsLeaderboardUIStore';
import { boardSteps, playableGames } from './slots';
import { duel } from './start/duel';
import { leadToLobby } from './start/leadToLobby';
import { LightningDuelStore } from './stores/LightningDuelStore';
import { QuickPlayEventsStore } from './stores/QuickPlayEventsStore';
import { QuickPlayEventsUIStore } from './stores/QuickPlayEventsUIStore';
import './texts/quickPlayTexts';

export { QuickPlayGame } from './models/QuickPlayGame';
export * from './slots';
export { QuickPlayEventsTaxonomy } from './QuickPlayEventsTaxonomy';
export { askToResign } from './start/askToResign';
export { leadToLobby };

/** How long the week still runs, in the header. */
const LeaderboardClock = featurePart('LeaderboardClock', () => import('./screens/LeaderboardClock'));
const QuickPlayHomeCard = featurePart('QuickPlayHomeCard', () => import('./cards/QuickPlayHomeCard'));
const QuickPlayEventsCarouselCell = featurePart(
  'QuickPlayEventsCarouselCell',
  () => import('./cards/QuickPlayEventsCarouselCell'),
);

const kSection = 'QuickPlayEvents';
const store = () => DependencyContainer.get(DomainStoreTypes.QuickPlayEvents);
const isGameRunning = () => DependencyContainer.get(ScreenStoreTypes.QuickPlayEvents).runningGame !== undefined;

/** Short games for tickets, as long as the server has an event for them. */
export function registerQuickPlay(): void {
  experimentRegistry.register(experimentDefaults);
  DependencyContainer.bind(DomainStoreTypes.QuickPlayEvents, QuickPlayEventsStore)
    .bind(DomainStoreTypes.QuickPlayEventsLeaderboard, QuickPlayEventsLeaderboardStore)
    .bind(ScreenStoreTypes.QuickPlayEventsLeaderboard, QuickPlayEventsLeaderboardUIStore)
    .bind(DomainStoreTypes.LightningDuel, LightningDuelStore)
    .bind(ScreenStoreTypes.QuickPlayEvents, QuickPlayEventsUIStore);
  playableGames.register({ duels: duel });
  duelLobby.register(leadToLobby);
  routes.register(NavigationRouteName.LoggedIn, {
    [NavigationRouteName.QuickPlayEvents]: {
      load: () => import('./screens/QuickPlayEventsScreen'),
      isWide: true,
      options: () => ({ title: loc('lrm3_quick_play_event_lobby_title'), headerStyle: { boxShadow: 'none' } }),
    },
    [NavigationRouteName.QuickPlayEventsLeaderboard]: {
      load: () => import('./screens/QuickPlayEventsLeaderboardScreen'),
      isWide: true,
      options: () => ({
        title: loc('home_tab_bar_leaderboard'),
        headerRight: () => createElement(LeaderboardClock),
      }),
    },
  });
  debugSections.register(() => import('./debug'));
  refillCounters.register({ [EnergyType.QuickPlayEvent]: quickPlayRefills });
  registerPlaces();
  registerOnBoard();
}

/** Where players find it. */
function registerPlaces(): void {
  const isShown = () => store().isEnabled;
  featureSections.register({
    type: kSection,
    isShown,
    isWaiting: () => isGameRunning() || store().currentChallenge?.challengeModel.isWaitingForPlayer === true,
    Cell: QuickPlayHomeCard,
    height: GameListConstants.DailyChallengeCellHeight,
  });
  carouselPages.register({ section: kSection, isShown, isUrgent: isGameRunning, Cell: QuickPlayEventsCarouselCell });
  eventsOnTab.register({
    section: kSection,
    sections: () => {
      const { currentChallenge, isEnabled } = store();
      if (!isEnabled || !currentChallenge) return [];
      const { shouldShowResults } = DependencyContainer.get(ScreenStoreTypes.QuickPlayEventsLeaderboard);
      const status = shouldShowResults && { status: InGameEventsSectionStatus.ViewResult };
      return [sectionOfChallenge(kSection, currentChallenge.challengeModel, { ...status })];
    },
    Cell: QuickPlayEventsCarouselCell,
  });
  afterTurnCards.register({
    cellType: AfterTurnCellType.QPE,
    canShow: isShown,
    load: () => import('./cards/afterTurnCard'),
  });
}

function registerOnBoard(): void {
  DependencyContainer.bind(UtilTypes.GameboardQuickPlayEventsModel, GameboardQuickPlayEventsModel).bind(
    kQuickPlayBoardRequests,
    QuickPlayBoardRequests,
  );
  boardSteps.register(ownBoardSteps);
  boardData.register({
    quickPlayEventsModel: {
      value: () => DependencyContainer.get(UtilTypes.GameboardQuickPlayEventsModel).serializedModel,
      isWanted: () => {
        const board = DependencyContainer.get(ScreenStoreTypes.Gameboard);
        return board.isAttachedToLightningDuel || board.isAttachedToWordRivals || board.isAttachedToQuickPlayEventGame;
      },
    },
  });
  boardDialogs.register({
    name: RNDialogName.RNQuickPlayEventsResignDialog,
    load: () => import('./dialogs/QuickPlayEventsResignDialog'),
  });
}
