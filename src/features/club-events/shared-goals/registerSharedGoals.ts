import { AppInfoService } from '@/core/build/AppInfoService';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { experimentRegistry } from '@/core/experiments/ExperimentDefaults';
import { debugSections } from '@/debug/debugSections';
import { MessageType } from '@/features/chat';
import { guildBadges, guildMessageViews, GuildsSharedGoalsProgress } from '@/features/clubs';
import { goalsOfOthers, PersonalGoalsSection } from '@/features/personal-goals';
import { experimentDefaults } from './experimentDefaults';
import { sectionHeight } from './sharedGoalHeights';
import { MilestoneMessage, SharedGoalSection } from './slots';
import { GuildsSharedGoalsStore } from './stores/GuildsSharedGoalsStore';
import { GuildsSharedGoalsUIStore } from './stores/GuildsSharedGoalsUIStore';

const screens = () => DependencyContainer.get(ScreenStoreTypes.GuildsSharedGoals);

export function registerSharedGoals(): void {
  experimentRegistry.register(experimentDefaults);
  DependencyContainer.bind(DomainStoreTypes.GuildsSharedGoals, GuildsSharedGoalsStore).bind(
    ScreenStoreTypes.GuildsSharedGoals,
    GuildsSharedGoalsUIStore,
  );
  debugSections.register(() => import('./debug'));
  // The other editions have no clubs.
  if (!AppInfoService.isLorimo3()) return;
  SharedGoalSection.register(() => import('./cell/SharedGoalSection'));
  MilestoneMessage.register(() => import('./elsewhere/MilestoneMessage'));
  GuildsSharedGoalsProgress.register(() => import('./elsewhere/GuildsSharedGoalsProgress'));
  guildBadges.register({
    explanation: 'shared goal milestone',
    count: () => Number(screens().numUnreadSharedGoalMilestoneComplete > 0),
  });
  guildMessageViews.register({ [MessageType.guildSharedGoalMilestoneCompleted]: MilestoneMessage });
  goalsOfOthers.register({
    [PersonalGoalsSection.GuildsSharedGoals]: {
      Item: SharedGoalSection,
      getExpectedItemHeight: () => sectionHeight(screens().row.kind),
      isShown: () => screens().row.hasContent,
    },
  });
}
