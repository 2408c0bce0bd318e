import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { Animated, Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { Sound } from '@/core/sound/Sound';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { easings } from '@/ui/animation/easings';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import type { LottieHandle } from '@/ui/overlay/LottiePlayerProps';
import { OverlayLottie } from '@/ui/overlay/OverlayLottie';
import { FittingText } from '@/ui/platform/FittingText';
import { StyleCache } from '@/ui/theme/StyleCache';
import { FontNames, NeutralColors, PrimaryColors } from '@/ui/theme/tokens';
import { GuildsDailyPuzzleMoveLetterState } from '../models/puzzleNames';
import { GuildsDailyPuzzleTile, kOriginalTileSize } from '../tile/GuildsDailyPuzzleTile';
import { burstAnimation } from './burstAnimation';

export interface WinningWordHandle {
  /** Settles when the word has glowed long enough to be seen. */
  startAnimation(): Promise<void>;
}

interface WinningWordProps {
  readonly word: string;
  readonly tileSize: number;
  readonly tileSpacing: number;
  readonly width: number;
  readonly score: number;
  readonly style?: StyleProp<ViewStyle>;
  readonly ref?: Ref<WinningWordHandle>;
}

const kShown = 2 * kSecondInMillis;
const kFadeIn = 500;
const kSoundDelay = 250;

/** The word that has been found glows, with what it is worth. */
export function GuildsDailyPuzzleWinningWord(props: WinningWordProps) {
  const { ref, score, style, tileSize, tileSpacing, width, word } = props;
  const soundService = DependencyContainer.get(ServiceTypes.Sound);
  const [winningWordOpacity] = useState(() => new Animated.Value(0));
  const burst = useRef<LottieHandle>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const startAnimation = () => {
    timer.current = setTimeout(() => soundService.playSound(Sound.GuildsDailyPuzzleMeld), kSoundDelay);
    if (!isMotionReduced()) burst.current?.play();
    const fade = { toValue: 1, duration: kFadeIn, easing: easings.inOutCubic, useNativeDriver: true };
    Animated.timing(winningWordOpacity, fade).start();
    return TimeUtils.sleep(kShown);
  };
  useImperativeHandle(ref, () => ({ startAnimation }));
  useMountEffect(() => () => clearTimeout(timer.current));
  const styles = styleCache.getOrCreateStyle(tileSize, width);
  return (
    <Animated.View aria-hidden style={[styles.root, style, { opacity: winningWordOpacity }]}>
      <Image source={Images.image_glow_winning_word_left} resizeMode="stretch" style={styles.left} />
      <Image source={Images.image_glow_winning_word_left} resizeMode="stretch" style={styles.right} />
      <Image source={Images.image_glow_winning_word_middle} resizeMode="stretch" style={styles.middle} />
      {Array.from(word).map((letter, place) => (
        <GuildsDailyPuzzleTile
          key={`winningWordLetter${place}`}
          letter={letter}
          letterState={GuildsDailyPuzzleMoveLetterState.Correct}
          size={tileSize}
          style={{ marginRight: tileSpacing }}
        />
      ))}
      <View style={styles.bubble}>
        <FittingText numberOfLines={1} minimumFontScale={0.5} style={styles.score}>
          {score}
        </FittingText>
      </View>
      <OverlayLottie ref={burst} autoPlayDisabled source={burstAnimation} resizeMode="contain" style={styles.burst} />
    </Animated.View>
  );
}

const styleCache = new StyleCache((tileSize: number, width: number) => {
  const unit = tileSize / 84;
  const scale = tileSize / kOriginalTileSize;
  // On whole points no line shows where the pictures meet.
  const [inner, outer, end] = [62 * unit, 160 * unit, width].map(Math.round) as [number, number, number];
  const glow = { position: 'absolute', top: (tileSize - 284 * unit) / 2, height: 284 * unit } as const;
  return StyleSheet.create({
    root: { position: 'absolute', flexDirection: 'row', height: tileSize, width, pointerEvents: 'none' },
    left: { ...glow, left: inner - outer, width: outer },
    right: { ...glow, left: end - inner, width: outer, transform: [{ scaleX: -1 }] },
    middle: { ...glow, left: inner, width: end - 2 * inner },
    bubble: {
      position: 'absolute',
      right: -6 * scale,
      bottom: -7 * scale,
      zIndex: 2,
      minWidth: 28 * scale,
      height: 22 * scale,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 22 * scale,
      backgroundColor: PrimaryColors.denim,
    },
    score: {
      fontFamily: FontNames.helvetica,
      fontSize: 13 * scale,
      lineHeight: 16 * scale,
      color: NeutralColors.white,
    },
    burst: { position: 'absolute', left: -tileSize, width: width + 2 * tileSize, height: tileSize },
  });
});
