import {
  Easing,
  Image,
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { ZoomInView } from '@/ui/animation/ZoomInView';
import { kDialogTopOverflowContentMaxHeight } from '@/ui/dialog/dialogConstants';
import type { LottiePlayerProps } from '@/ui/overlay/LottiePlayerProps';
import { OverlayLottie } from '@/ui/overlay/OverlayLottie';
import { ThreeBenefitDialogAnimationValues } from './animationValues';

interface AnimatedThreeBenefitDialogHeaderImageProps {
  lottieSource: LottiePlayerProps['source'];
  /** Lies still below the animation. */
  image?: ImageSourcePropType;
  shouldLoopAnimation?: boolean;
  lottieDelay?: number;
  lottieStyle?: StyleProp<ViewStyle>;
  lottieContainerStyle?: StyleProp<ViewStyle>;
}

const { lottieTopImageZoomInDelay: delay, lottieTopImageZoomInDuration: duration } = ThreeBenefitDialogAnimationValues;

/** Art that bounces onto the upper edge of a dialog, and comes to life later. */
export const AnimatedThreeBenefitDialogHeaderImage = ({
  lottieSource,
  image,
  shouldLoopAnimation = false,
  lottieDelay = 0,
  lottieStyle = styles.square,
  lottieContainerStyle,
}: AnimatedThreeBenefitDialogHeaderImageProps) => (
  <ZoomInView
    animationConfig={{ delay, duration, easing: t => Easing.bounce(t) }}
    scaleAnimationConfig={{ startingScale: 0.01 }}
    opacityAnimationConfig={{ animateOpacity: isMotionReduced() }}
    style={lottieContainerStyle}
  >
    <View style={lottieStyle}>
      {image !== undefined && <Image source={image} resizeMode="contain" style={styles.whole} />}
      {!isMotionReduced() && (
        <OverlayLottie source={lottieSource} loop={shouldLoopAnimation} delay={lottieDelay} style={styles.whole} />
      )}
    </View>
  </ZoomInView>
);

const styles = StyleSheet.create({
  square: { width: kDialogTopOverflowContentMaxHeight, height: kDialogTopOverflowContentMaxHeight },
  whole: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
});
