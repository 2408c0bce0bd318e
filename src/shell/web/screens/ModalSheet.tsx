import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { ModalAnimations, ModalEntranceAnimation, ModalExitAnimation } from '@/ui/dialog/animations/ModalAnimations';
import { useMountEffect } from '@/ui/hooks/useMountEffect';

const { FadeIn, GrowFromCenter, SlideFromRight } = ModalEntranceAnimation;
const { FadeOut, ShrinkToCenter, SlideToRight } = ModalExitAnimation;

/** A phone's page slides over the screen, a tablet's sheet pops up before it. */
const createAnimations = () => {
  if (isMotionReduced()) return new ModalAnimations([FadeIn], [FadeOut]);
  return DeviceInfoService.usesTabletUI()
    ? new ModalAnimations([FadeIn, GrowFromCenter], [FadeOut, ShrinkToCenter])
    : new ModalAnimations([SlideFromRight], [SlideToRight]);
};

interface ModalSheetProps {
  /** False sends it away again. */
  readonly isUp: boolean;
  /** Called when it has gone that way. */
  readonly onGone?: (() => void) | undefined;
  readonly style?: StyleProp<ViewStyle>;
  readonly children?: ReactNode;
}

/** The content of a modal screen, which comes and goes by itself: the navigator only covers and uncovers. */
export function ModalSheet({ isUp, onGone, style, children }: ModalSheetProps) {
  const [animations] = useState(createAnimations);
  const [width, setWidth] = useState(0);
  const report = useEffectEvent(() => onGone?.());
  useMountEffect(() => animations.performEntranceAnimations(() => {}));
  useEffect(() => {
    if (isUp) return undefined;
    let isHere = true;
    animations.performExitAnimations(() => isHere && report());
    // A player who has left by another way must not go back a second time.
    return () => {
      isHere = false;
    };
  }, [isUp, animations]);
  return (
    <Animated.View
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={[style, animations.getDialogContentAnimStyle(width)]}
    >
      {children}
    </Animated.View>
  );
}
