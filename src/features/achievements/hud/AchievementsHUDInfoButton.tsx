import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { HeaderInfoButton } from '@/ui/headers/HeaderInfoButton';
import '../texts/achievementTexts';

const explain = () => void DependencyContainer.get(ScreenStoreTypes.Achievement).showAchievementLaunchFTUE(false);

/** Explains achievements and levels again. */
export const AchievementsHUDInfoButton = () => (
  <HeaderInfoButton accessibilityLabel={loc('lrm3_achievements_how_levels_work')} onPress={explain} />
);
