import { observer } from 'mobx-react-lite';
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { type ImageName, Images } from '@/assets/images';
import type { Picture } from '@/assets/Picture';
import { AchievementUtils } from '../AchievementUtils';
import type { AchievementCardModel } from '../models/AchievementCardModel';

/** The server names pictures. One that this version of the app lacks has a stand-in. */
export const signOf = (name: string): Picture =>
  name.startsWith('achievement_') && name in Images ? Images[name as ImageName] : Images.achievement_journey;

interface AchievementIconProps {
  model: AchievementCardModel;
  style?: StyleProp<ViewStyle>;
}

/** An achievement’s sign, on the metal of the tiers that are reached. */
export const AchievementIcon = observer(function AchievementIcon({ model, style }: AchievementIconProps) {
  const { achievement, achievementTier } = model;
  const rim = achievementTier.index + Number(achievementTier.isCompleted);
  return (
    <View style={[styles.icon, style]}>
      <Image source={AchievementUtils.getTierImage(rim)} resizeMode="contain" style={styles.rim} />
      <Image source={signOf(achievement.image)} resizeMode="contain" style={styles.sign} />
    </View>
  );
});

const styles = StyleSheet.create({
  icon: { width: 75, height: 83 },
  rim: { width: '100%', height: '100%' },
  sign: { position: 'absolute', top: '12%', left: '14%', width: '72%', height: '72%' },
});
