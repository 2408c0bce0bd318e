import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { NewsDot, spokenNews } from '@/ui/controls/NewsDot';
import { TouchableScale } from '@/ui/controls/TouchableScale';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { AchievementTaxonomy } from '../AchievementTaxonomy';
import { PagesBar } from '../hud/PagesBar';
import '../texts/achievementTexts';

/** The pages that the player has read, below their name on home: the way to the achievements. */
export default observer(function HUDAchievementsProgressBar() {
  const { getLevel, playerLevel } = DependencyContainer.get(DomainStoreTypes.Achievements);
  const { loggedInUser } = DependencyContainer.get(DomainStoreTypes.User);
  const { handlePressOpenList } = DependencyContainer.get(ScreenStoreTypes.LevelMap);
  const news = DependencyContainer.find(ScreenStoreTypes.MyProfile)?.hudAchievementsBadgeCount ?? 0;
  const open = () => {
    AchievementTaxonomy.trackHomeBarClicked(news > 0);
    handlePressOpenList();
  };
  const goal = getLevel(playerLevel)?.xp_to_next_level ?? 0;
  if (goal === 0) return null;
  return (
    <TouchableScale
      accessibilityLabel={loc('achievements_title')}
      aria-valuetext={spokenNews(news)}
      onPress={open}
      style={styles.bar}
    >
      <PagesBar key={playerLevel} pages={loggedInUser?.xp_for_current_level ?? 0} goal={goal} />
      <NewsDot count={news} ringColor={SkuUtils.getColours().velvet[0]} />
    </TouchableScale>
  );
});

const styles = StyleSheet.create({ bar: { maxWidth: 170, marginTop: 4 } });
