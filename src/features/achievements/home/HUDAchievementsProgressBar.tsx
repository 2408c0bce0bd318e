import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { TouchableScale } from '@/ui/controls/TouchableScale';
import { PagesBar } from '../hud/PagesBar';
import '../texts/achievementTexts';

/** The pages that the player has read, below their name on home: the way to the achievements. */
export default observer(function HUDAchievementsProgressBar() {
  const { getLevel, playerLevel } = DependencyContainer.get(DomainStoreTypes.Achievements);
  const { loggedInUser } = DependencyContainer.get(DomainStoreTypes.User);
  const { handlePressOpenList } = DependencyContainer.get(ScreenStoreTypes.LevelMap);
  const goal = getLevel(playerLevel)?.xp_to_next_level ?? 0;
  if (goal === 0) return null;
  return (
    <TouchableScale accessibilityLabel={loc('achievements_title')} onPress={handlePressOpenList} style={styles.bar}>
      <PagesBar key={playerLevel} pages={loggedInUser?.xp_for_current_level ?? 0} goal={goal} />
    </TouchableScale>
  );
});

const styles = StyleSheet.create({ bar: { maxWidth: 170, marginTop: 4 } });
