import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Animated, Dimensions, Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { between } from '@/ui/animation/between';
import { easings } from '@/ui/animation/easings';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { useAnnouncement } from '@/ui/platform/announce';
import { FittingText } from '@/ui/platform/FittingText';
import { AccentColors, FontNames, NeutralColors } from '@/ui/theme/tokens';
import { PillTooltip } from '@/ui/tooltip/bubbles/PillTooltip';
import '../texts/eventTexts';

type Timing = Partial<Omit<Animated.TimingAnimationConfig, 'toValue'>>;

interface InGameEventsScreenTooltipProps {
  inAnimationConfig?: Timing;
  outAnimationConfig?: Timing;
  onCompletion: () => void;
}

const kWidth = 320;
const kLineHeight = 21;
const kLargest = 1.2;

/** What it would cover of the list, in points. */
export const tooltipRoom = (): number =>
  24 + 2 * kLineHeight * Math.max(1, Math.min(Dimensions.get('window').fontScale, kLargest));

const kMovement = kSecondInMillis / 2;

/** Slides in from the left, says what the tab is for, and goes. */
export const InGameEventsScreenTooltip = observer(function InGameEventsScreenTooltip({
  inAnimationConfig,
  outAnimationConfig,
  onCompletion,
}: InGameEventsScreenTooltipProps) {
  const [progress] = useState(() => new Animated.Value(0));
  const text = loc('fifth_tab_tool_tip_text');
  useAnnouncement(text);
  useMountEffect(() => {
    const move = (toValue: number, delay: number, config?: Timing) =>
      Animated.timing(progress, { toValue, delay, duration: kMovement, useNativeDriver: true, ...config });
    const animation = Animated.sequence([
      move(1, kSecondInMillis, { easing: easings.inOutQuad, ...inAnimationConfig }),
      move(0, 5 * kSecondInMillis, outAnimationConfig),
    ]);
    animation.start(({ finished }) => finished && onCompletion());
    return () => animation.stop();
  });
  const movement = isMotionReduced()
    ? { opacity: progress }
    : { transform: [{ translateX: between(progress, -kWidth, 0) }] };
  return (
    <Animated.View style={[styles.place, movement]}>
      <PillTooltip rounding="right" style={styles.pill} contentStyle={styles.content}>
        <FittingText numberOfLines={2} maxFontSizeMultiplier={kLargest} style={styles.text}>
          {text}
        </FittingText>
        <Image source={Images.icon_up_arrow} style={styles.arrow} />
      </PillTooltip>
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  place: { position: 'absolute', top: 10, width: '100%', elevation: 4, zIndex: 4, pointerEvents: 'none' },
  pill: { width: kWidth, maxWidth: '94%', backgroundColor: AccentColors.merlot },
  content: { justifyContent: 'space-between', paddingVertical: 8 },
  text: {
    flexShrink: 1,
    fontFamily: FontNames.museo300,
    fontSize: 17,
    lineHeight: kLineHeight,
    color: NeutralColors.white,
  },
  arrow: { width: 25, height: 40, marginRight: -15, resizeMode: 'contain', transform: [{ rotate: '180deg' }] },
});
