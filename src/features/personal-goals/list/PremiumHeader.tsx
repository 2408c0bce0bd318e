/*
 * Slides its children in from the left on a pair of app events, and separately draws an overlay of
 * two gold lines with a crown between them. The first event puts the children one width off to the
 * left at once, the second moves them back to 0. They have to come in that order for the slide to
 * be seen. The overlay takes no touches, so what lies below it can still be pressed.
 */
import { type ReactNode, useState } from 'react';
import { Animated, Dimensions, Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { AppEvents } from '@/core/events/AppEvents';
import { SeasonPassColor } from '@/features/season-pass';
import { easings } from '@/ui/animation/easings';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { useEventListener } from '@/ui/hooks/useEventListener';
import { Gradient } from '@/ui/layout/Gradient';
import { layout } from '@/ui/theme/tokens';

const kSlide = 400;
/**
 * Asked for when the event comes, so a window that has changed its size since the first drawing
 * counts with its present width.
 */
const width = () =>
  DeviceInfoService.usesTabletUI() ? layout.kTabletSecondaryScreenWidth : Dimensions.get('window').width;

/** The header of VIP goals slides in from the left once the player has unlocked them. */
export function PremiumSlide({ children }: { children: ReactNode }) {
  // Made once for the component's life. It starts at 0, so the children stand in their place if no
  // event ever comes.
  const [translateX] = useState(() => new Animated.Value(0));
  // With reduced motion the value stays at 0, and the timing below then runs from 0 to 0 without
  // any movement to see.
  useEventListener(
    AppEvents.PrepareForPremiumGoalUnlockAnimation,
    () => !isMotionReduced() && translateX.setValue(-width()),
  );
  useEventListener(AppEvents.ShowPremiumGoalUnlockAnimation, () =>
    Animated.timing(translateX, {
      toValue: 0,
      duration: kSlide,
      easing: easings.outCubic,
      useNativeDriver: true,
    }).start(),
  );
  return <Animated.View style={{ transform: [{ translateX }] }}>{children}</Animated.View>;
}

/** Gold along both edges, and a crown before the title. */
export const PremiumHeaderOverlay = () => (
  <View style={styles.overlay}>
    <Gradient colors={gold} end={kRight} style={styles.line} />
    <Image source={Images.icon_pgl_crown} style={styles.crown} />
    <Gradient colors={gold} end={kRight} style={styles.line} />
  </View>
);

const kRight = { x: 1, y: 0 };
const gold = [
  SeasonPassColor.premiumHeaderOverlayLineGradientStart,
  SeasonPassColor.premiumHeaderOverlayLineGradientEnd,
];

const styles = StyleSheet.create({
  overlay: { ...StyleSheet.absoluteFill, justifyContent: 'space-between', paddingVertical: 2, pointerEvents: 'none' },
  line: { height: 2, marginRight: 1.5, borderTopRightRadius: 4, borderBottomRightRadius: 4 },
  crown: { width: 22, height: 22, marginLeft: 13 },
});
