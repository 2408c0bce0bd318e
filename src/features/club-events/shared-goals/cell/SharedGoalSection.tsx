import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import '../texts/sharedGoalTexts';
import { GuildsSharedGoalsCell } from './GuildsSharedGoalsCell';
import { GuildsSharedGoalsSectionHeader } from './GuildsSharedGoalsSectionHeader';

/** The club's goal among the player's own: its title, and the milestone that is next. */
export default observer(function SharedGoalSection() {
  const { row } = DependencyContainer.get(ScreenStoreTypes.GuildsSharedGoals);
  return (
    <View>
      <GuildsSharedGoalsSectionHeader />
      <GuildsSharedGoalsCell key={row.key} />
    </View>
  );
});
