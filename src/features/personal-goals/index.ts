import { configRegistry } from '@/core/config/ConfigDefaults';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { experimentRegistry } from '@/core/experiments/ExperimentDefaults';
import {
  PersonalGoalsInfoTooltipFTUEDialog,
  PersonalGoalsIntroTooltipFTUEDialog,
  PersonalGoalsList,
} from '@/features/season-pass';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { routes } from '@/shell/navigation/routes';
import { debugSections } from '@/debug/debugSections';
import { registerGoalsOnBoard } from './board/registerGoalsOnBoard';
import { configDefaults } from './configDefaults';
import { kPersonalGoalsMock, PersonalGoalsMockStore } from './mock/PersonalGoalsMockStore';
import { registerDailyGoals } from './daily/registerDailyGoals';
import { PersonalDailyGoalsStreakUIStore } from './days/PersonalDailyGoalsStreakUIStore';
import { experimentDefaults } from './experimentDefaults';
import { registerGoalsOnHome } from './home/registerGoalsOnHome';
import { GoalNotice, GoalNoticeButton } from './notices/goalNotices';
import { PersonalGoalsInlineUIStore } from './notices/PersonalGoalsInlineUIStore';
import { PersonalGoalsStore } from './stores/PersonalGoalsStore';
import { PersonalGoalsUIStore } from './stores/PersonalGoalsUIStore';
import './texts/goalTexts';

export { getExpectedNullItemHeight, roomForLargeTexts, sectionHeaderHeight } from './cells/goalCellHeights';
export { goalCoins, type GoalCoinsHandle, type GoalCoinsProps } from './cells/slots';
export { PglColors } from './featureColours';
export { getCollectionCoinAnimationFinishedEventForCellIndex } from './links/cellEvents';
export { PersonalGoalClaimableModel } from './models/PersonalGoalClaimableModel';
export { PersonalGoalsGoalCellStatus } from './models/PersonalGoalsGoalCellStatus';
export { kPersonalGoalsMock } from './mock/PersonalGoalsMockStore';
export { PersonalGoalsSection } from './models/PersonalGoalsSection';
export type {
  LocatedPersonalGoal,
  PersonalGoalDefinition,
  PersonalGoalsSectionData,
} from './models/PersonalGoalsSectionData';
export { goalsOfOthers } from './slots';
export { countPoints, kUntilPointsCount } from './stores/countPoints';
export type { PersonalDailyGoalsStreakUIStore, PersonalGoalsInlineUIStore, PersonalGoalsStore, PersonalGoalsUIStore };

/** What each player can reach today, this week and this season. */
export function registerPersonalGoals(): void {
  configRegistry.register(configDefaults);
  experimentRegistry.register(experimentDefaults);
  DependencyContainer.bind(DomainStoreTypes.PersonalGoals, PersonalGoalsStore).bind(
    ScreenStoreTypes.PersonalGoals,
    PersonalGoalsUIStore,
  );
  DependencyContainer.bind(ScreenStoreTypes.PersonalDailyGoalsStreaks, PersonalDailyGoalsStreakUIStore);
  DependencyContainer.bind(ScreenStoreTypes.PersonalGoalsInline, PersonalGoalsInlineUIStore);
  routes.register(NavigationRouteName.LoggedIn, {
    [NavigationRouteName.PersonalGoalsScreen]: {
      load: () => import('./screen/PersonalGoalsScreen'),
      options: { headerShown: false },
    },
  });
  PersonalGoalsList.register(() => import('./list/SeasonGoals'));
  PersonalGoalsIntroTooltipFTUEDialog.register(() => import('./introduction/PersonalGoalsIntroTooltipFTUEDialog'));
  PersonalGoalsInfoTooltipFTUEDialog.register(() => import('./introduction/PersonalGoalsInfoTooltipFTUEDialog'));
  DependencyContainer.bind(kPersonalGoalsMock, PersonalGoalsMockStore);
  GoalNotice.register(() => import('./notices/GoalNotice'));
  GoalNoticeButton.register(() => import('./notices/GoalNoticeButton'));
  debugSections.register(() => import('./debug'));
  registerDailyGoals();
  registerGoalsOnBoard();
  registerGoalsOnHome();
}
