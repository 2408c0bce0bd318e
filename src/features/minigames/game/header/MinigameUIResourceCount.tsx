import { observer } from 'mobx-react-lite';
import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  Animated,
  Image,
  type ImageURISource,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { Sound } from '@/core/sound/Sound';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { easings } from '@/ui/animation/easings';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { getFastImageSourceWithWebCacheControl } from '@/ui/pictures/remoteSources';
import { FittingText } from '@/ui/platform/FittingText';
import { CountingText, type CountingTextHandle } from '@/ui/progress/CountingText';
import { HexOpacity } from '@/ui/theme/colourHelpers';
import { StyleCache } from '@/ui/theme/StyleCache';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { withTooltip } from '@/ui/tooltip/withTooltip';
import { AnimatedFTUEHand } from '@/ui/tour/AnimatedFTUEHand';
import type { MinigameEvent } from '../../models/MinigameEvent';
import { MinigameEventTheme } from '../../models/minigameNames';
import { minigameSizes } from '../stores/sizeConstants';

interface MinigameUIResourceCountProps {
  title: string;
  minigameEvent: MinigameEvent;
  currentCount: number;
  /** Beside the number. */
  resourceImageSource?: ImageURISource | undefined;
  counterStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  onPress?: (() => unknown) | undefined;
  onLongPress?: (() => unknown) | undefined;
  /** A tour points at it. */
  showFtueHand?: boolean;
}

/** For each step of the count, and for all of them together. */
const kStep = 200;
const kLongestPulse = kSecondInMillis / 2;
/** A larger gain is counted. */
const kSmallGain = 5;

/** A titled box with a number that pulses as it changes. */
export const MinigameUIResourceCount = observer(function MinigameUIResourceCount(props: MinigameUIResourceCountProps) {
  const { counterStyle, currentCount, minigameEvent, onLongPress, onPress, resourceImageSource, showFtueHand } = props;
  const { pulse, shown } = usePulse(currentCount, resourceImageSource === undefined);
  const counting = useRef<CountingTextHandle>(null);
  useEffect(() => counting.current?.startAnimation(currentCount), [currentCount]);
  const { resourceCounterFontSize, resourceCounterSize, resourceMovesFontSize } = minigameSizes();
  const styles = styleCache.getOrCreateStyle(
    minigameEvent.themeConfig.theme === MinigameEventTheme.Light,
    minigameEvent.themeConfig.tileContainerColor,
    resourceCounterSize,
    resourceCounterFontSize,
    resourceMovesFontSize,
  );
  const pulsing = { transform: [{ scale: pulse }] };
  return (
    <CounterPanel
      event={minigameEvent}
      title={props.title}
      onPress={onPress}
      onLongPress={onLongPress}
      style={props.style}
    >
      {resourceImageSource && (
        <Animated.View style={pulsing}>
          <Image source={getFastImageSourceWithWebCacheControl(resourceImageSource)} style={styles.icon} />
        </Animated.View>
      )}
      <Animated.View style={!resourceImageSource && pulsing}>
        <CountingText
          ref={counting}
          from={shown}
          duration={kSecondInMillis / 2}
          autoPlay={false}
          maxFontSizeMultiplier={1}
          textStyle={[styles.count, counterStyle]}
        />
      </Animated.View>
      {showFtueHand && (
        <View style={[styles.hand, !resourceImageSource && styles.handBeside]}>
          <AnimatedFTUEHand autoPlay size={50} />
        </View>
      )}
    </CounterPanel>
  );
});

export const MinigameUIResourceCountWithTooltip = withTooltip(MinigameUIResourceCount);

/** Swells what changes: longer for more, but never for long. */
function usePulse(count: number, isLoud: boolean) {
  const [pulse] = useState(() => new Animated.Value(1));
  const [first] = useState(count);
  const before = useRef(count);
  const showChange = useEffectEvent(() => {
    const last = before.current;
    before.current = count;
    if (count >= last && count <= last + kSmallGain) return undefined;
    if (isLoud && count > last) void DependencyContainer.get(ServiceTypes.Sound).playSound(Sound.MemoryMatchCountUp);
    if (isMotionReduced()) return undefined;
    const duration = Math.min(Math.abs(last - count) * kStep, kLongestPulse);
    const go = (toValue: number) =>
      Animated.timing(pulse, {
        toValue,
        duration,
        easing: easings.inOutQuad,
        useNativeDriver: true,
        isInteraction: false,
      });
    const movement = Animated.sequence([go(1.2), go(1)]);
    movement.start();
    return () => {
      movement.stop();
      pulse.setValue(1);
    };
  });
  useEffect(() => showChange(), [count]);
  return { pulse, shown: first };
}

interface CounterPanelProps extends Pick<MinigameUIResourceCountProps, 'title' | 'onPress' | 'onLongPress' | 'style'> {
  event: MinigameEvent;
  children: ReactNode;
}

/** What counters and hearts stand in. */
export const CounterPanel = ({ children, event, onLongPress, onPress, style, title }: CounterPanelProps) => {
  const { theme, tileContainerColor } = event.themeConfig;
  const { resourceCounterFontSize, resourceCounterSize, resourceMovesFontSize } = minigameSizes();
  const styles = styleCache.getOrCreateStyle(
    theme === MinigameEventTheme.Light,
    tileContainerColor,
    resourceCounterSize,
    resourceCounterFontSize,
    resourceMovesFontSize,
  );
  const content = (
    <>
      <FittingText numberOfLines={1} maxFontSizeMultiplier={1.2} style={styles.title}>
        {title}
      </FittingText>
      <View style={styles.row}>{children}</View>
    </>
  );
  if (!onPress && !onLongPress) return <View style={[styles.panel, style]}>{content}</View>;
  return (
    <BetterTouchableOpacity
      activeOpacity={1}
      debounceDuration={300}
      accessibilityLabel={title}
      onPress={() => onPress?.()}
      onLongPress={() => onLongPress?.()}
      style={[styles.panel, style]}
    >
      {content}
    </BetterTouchableOpacity>
  );
};

const styleCache = new StyleCache(
  (isLight: boolean, container: string, size: number, countSize: number, titleSize: number) =>
    StyleSheet.create({
      panel: {
        minWidth: DeviceInfoService.usesTabletUI() ? 90 : 80,
        paddingVertical: 7,
        paddingHorizontal: 10,
        borderRadius: 16,
        alignItems: 'center',
        backgroundColor: isLight ? container + HexOpacity(0.7) : NeutralColors.black + HexOpacity(0.3),
      },
      title: {
        fontFamily: FontNames.museo500,
        fontSize: titleSize,
        lineHeight: titleSize * 1.2,
        color: isLight ? NeutralColors.quillInk : NeutralColors.white,
        opacity: isLight ? 0.85 : 0.75,
      },
      row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 5, height: size + 4 },
      icon: { width: size, height: size, resizeMode: 'contain' },
      count: {
        minWidth: size * 0.8,
        fontFamily: FontNames.museo900,
        fontSize: countSize,
        lineHeight: countSize * 1.2,
        textAlign: 'center',
        color: isLight ? NeutralColors.quillInk : NeutralColors.white,
      },
      hand: { position: 'absolute', right: 10, bottom: -14, width: 30, height: 30 },
      /** Beside a lone number it stays clear of the tooltip. */
      handBeside: { right: -38, bottom: 8 },
    }),
);
