/*
 * Draws a round badge with the seconds it is given; it keeps no time itself, so its parent must
 * pass each new value.
 */
import { StyleSheet, Text, View } from 'react-native';
import { FontNames, PrimaryColors } from '@/ui/theme/tokens';

/** The seconds that are left to choose. */
export const StickersReminderCountdownClock = ({ seconds }: { seconds: number }) => (
  <View accessibilityRole="timer" style={styles.clock}>
    <Text allowFontScaling={false} style={styles.seconds}>
      {seconds}
    </Text>
  </View>
);

/**
 * A radius of 14 is half the side of 28, which makes a circle.
 */
const styles = StyleSheet.create({
  clock: {
    position: 'absolute',
    top: 14,
    right: 14,
    alignItems: 'center',
    justifyContent: 'center',
    width: 28,
    height: 28,
    borderWidth: 2,
    borderColor: PrimaryColors.denim,
    borderRadius: 14,
  },
  seconds: { fontFamily: FontNames.museo700, fontSize: 14, lineHeight: 18, color: PrimaryColors.denim },
});
