import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { configRegistry } from '@/core/config/ConfigDefaults';
import { experimentRegistry } from '@/core/experiments/ExperimentDefaults';
import { debugSections } from '@/debug/debugSections';
import { botInGame, soloSeriesRules } from '@/features/games-list';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { routes } from '@/shell/navigation/routes';
import { registerSoloCards } from './after-turn/registerSoloCards';
import { AutoStartStore, kAutoStart } from './auto-start/AutoStartStore';
import { registerBoardDialogs } from './board/registerBoardDialogs';
import { registerBoardModels } from './board/registerBoardModels';
import { configDefaults } from './configDefaults';
import { experimentDefaults } from './experimentDefaults';
import { BotAvailableNotice } from './notices/BotNotice';
import { registerLaddersAmongEvents } from './laddersAmongEvents';
import { registerFlashLadder } from './flash/registerFlashLadder';
import { registerHome } from './home/registerHome';
import { FlashSoloChallengeStore } from './stores/FlashSoloChallengeStore';
import { SoloChallengeCommonStore } from './stores/SoloChallengeCommonStore';
import { SoloChallengeCommonUIStore } from './stores/SoloChallengeCommonUIStore';
import { SoloChallengeStore } from './stores/SoloChallengeStore';
import { SoloChallengeUIStore } from './stores/SoloChallengeUIStore';
import { SoloChallengeStreakUIStore } from './streaks/SoloChallengeStreakUIStore';
import { registerWaysToClimb } from './waysToClimb';

export * from './slots';
export { kStarsPerGoal } from './models/soloConstants';
export { SoloChallengeMultiType } from './models/SoloChallengeMultiType';
export { SoloChallengeFeatureTaxonomy } from './SoloChallengeFeatureTaxonomy';
export { SoloChallengeTaxonomy } from './SoloChallengeTaxonomy';

/** Ladders of games against bots. */
export function registerSoloChallenge(): void {
  configRegistry.register(configDefaults);
  experimentRegistry.register(experimentDefaults);
  DependencyContainer.bind(DomainStoreTypes.SoloChallenge, SoloChallengeStore)
    .bind(DomainStoreTypes.FlashSoloChallenge, FlashSoloChallengeStore)
    .bind(DomainStoreTypes.SoloChallengeCommon, SoloChallengeCommonStore)
    .bind(ScreenStoreTypes.SoloChallenge, SoloChallengeUIStore)
    .bind(ScreenStoreTypes.SoloChallengeCommon, SoloChallengeCommonUIStore)
    .bind(ScreenStoreTypes.SoloChallengeStreak, SoloChallengeStreakUIStore)
    .bind(kAutoStart, AutoStartStore);
  const games = () => DependencyContainer.get(ScreenStoreTypes.SoloChallengeCommon);
  const autoStart = () => DependencyContainer.get(kAutoStart);
  botInGame.register(game => games().botInGame(game));
  soloSeriesRules.register({
    isGameForAnyCurrentChallenge: game => games().isGameForAnyCurrentChallenge(game),
    isAutoStartGame: game => autoStart().isAutoStartGame(game),
    canShowAutoStartGame: (yourTurnGames, game) => autoStart().canShowAutoStartGame(yourTurnGames, game),
  });
  routes.register(NavigationRouteName.LoggedIn, {
    [NavigationRouteName.SoloChallengeLadder]: {
      load: () => import('./screens/SoloChallengeLadderScreen'),
      options: { headerShown: false },
    },
  });
  BotAvailableNotice.register(() => import('./notices/BotAvailableNotice'));
  registerWaysToClimb();
  registerLaddersAmongEvents();
  registerHome();
  registerFlashLadder();
  registerSoloCards();
  debugSections.register(() => import('./debug'));
  registerBoardDialogs();
  registerBoardModels();
}
