import { StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { DialogBodyText } from '@/ui/dialog/standard/dialogTexts';
import { Film } from '@/ui/video/Film';

/** Shows what a streak brings on the board, and says it. */
export const StreakFilm = ({ children }: { children: string }) => {
  const { streakDemoVideoInitialFrameUri, streakDemoVideoUri } = DependencyContainer.get(
    ScreenStoreTypes.SoloChallengeStreak,
  );
  const film = [styles.film, DeviceInfoService.isSmallScreenDevice() && styles.smallFilm];
  return (
    <View style={styles.middle}>
      <Film uri={streakDemoVideoUri} stillUri={streakDemoVideoInitialFrameUri} style={film} />
      <DialogBodyText>{children}</DialogBodyText>
    </View>
  );
};

const styles = StyleSheet.create({
  middle: { alignItems: 'center', gap: 10 },
  film: { width: 259, height: 233, borderRadius: 12 },
  /** Leaves room for two lines of text above the button. */
  smallFilm: { width: 200, height: 180 },
});
