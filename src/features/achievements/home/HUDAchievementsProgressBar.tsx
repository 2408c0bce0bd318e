import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { PagesBar } from '../hud/PagesBar';

/** The pages that the player has read, below their name on home. */
export default observer(function HUDAchievementsProgressBar() {
  const { getLevel, playerLevel } = DependencyContainer.get(DomainStoreTypes.Achievements);
  const { loggedInUser } = DependencyContainer.get(DomainStoreTypes.User);
  const goal = getLevel(playerLevel)?.xp_to_next_level ?? 0;
  if (goal === 0) return null;
  return <PagesBar key={playerLevel} pages={loggedInUser?.xp_for_current_level ?? 0} goal={goal} style={styles.bar} />;
});

const styles = StyleSheet.create({ bar: { maxWidth: 170, marginTop: 4 } });
