import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { OverlayLottie } from '@/ui/overlay/OverlayLottie';
import type { BoxPhase } from '../animations/boxAnimation';
import { MysteryBoxUtils } from './MysteryBoxUtils';

export interface BoxPictureProps {
  assetName: string | undefined;
  /** A box that starts waits for the player once it has landed. */
  phase: BoxPhase;
  /** Milliseconds before it moves. */
  delay?: number;
  /** It does not move: the last picture shows. */
  isStill?: boolean;
  style?: StyleProp<ViewStyle>;
}

const kLastPicture = 0.99;
/** In milliseconds: the next animation takes a moment to draw, and until then the last one stays. */
const kDrawing = 100;

/** A mystery box, moving. */
export const BoxPicture = ({ assetName, phase, delay = 0, isStill = false, style }: BoxPictureProps) => {
  const [hasLanded, setLanded] = useState(false);
  const isWaiting = phase === 'idle' || (phase === 'start' && hasLanded);
  const source = MysteryBoxUtils.getRewardsFlowAnimForMysteryBoxWithAssetName(assetName, isWaiting ? 'idle' : phase);
  const isAtRest = isStill || isMotionReduced();
  const name = isWaiting ? 'waiting' : phase;
  const now = { name, source };
  const [last, setLast] = useState(now);
  const keepLast = useEffectEvent(() => {
    const timer = setTimeout(() => setLast(now), kDrawing);
    return () => clearTimeout(timer);
  });
  useEffect(() => keepLast(), [name, source]);
  // By its key the last one goes on playing where it is.
  const drawn = last.name === name ? [now] : [last, now];
  return (
    <View style={[styles.box, style]}>
      {drawn.map(each => (
        <OverlayLottie
          key={each.name}
          source={each.source}
          loop={each.name === 'waiting'}
          delay={delay}
          autoPlayDisabled={isAtRest}
          progress={isAtRest && each.name !== 'waiting' ? kLastPicture : 0}
          onAnimationFinish={() => setLanded(true)}
          style={styles.fill}
        />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  box: { pointerEvents: 'none' },
  fill: StyleSheet.absoluteFill,
});
