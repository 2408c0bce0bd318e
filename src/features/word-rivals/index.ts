import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { experimentRegistry } from '@/core/experiments/ExperimentDefaults';
import { debugSections } from '@/debug/debugSections';
import { mayLeaveForGame } from '@/features/games';
import { gameHiders } from '@/features/games-list';
import { boardSteps, playableGames } from '@/features/quick-play';
import { registerBoardDialogs } from './board/registerBoardDialogs';
import { rivalsBoardSteps } from './board/rivalsBoardSteps';
import { experimentDefaults } from './experimentDefaults';
import { WordRivalsService } from './services/WordRivalsService';
import { rivals } from './start/rivals';
import { WordRivalsStore } from './stores/WordRivalsStore';
import { WordRivalsUIStore } from './stores/WordRivalsUIStore';

/** Two players, one board, half a minute for each word. It is one of the games of quick play. */
export function registerWordRivals(): void {
  experimentRegistry.register(experimentDefaults);
  DependencyContainer.bind(ServiceTypes.WordRivals, WordRivalsService)
    .bind(DomainStoreTypes.WordRivals, WordRivalsStore)
    .bind(ScreenStoreTypes.WordRivals, WordRivalsUIStore);
  playableGames.register({ word_rivals: rivals });
  boardSteps.register(rivalsBoardSteps);
  registerBoardDialogs();
  mayLeaveForGame.register(() => DependencyContainer.get(ScreenStoreTypes.WordRivals).mayLeaveForGame());
  // Until the next fetch takes it away, the last one is among the player's games.
  gameHiders.register(game => game.isWordRivals);
  debugSections.register(() => import('./debug'));
}
