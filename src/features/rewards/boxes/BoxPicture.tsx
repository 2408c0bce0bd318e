import { useEffect, useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { OverlayLottie } from '@/ui/overlay/OverlayLottie';
import type { BoxPhase } from '../animations/boxAnimation';
import { MysteryBoxUtils } from './MysteryBoxUtils';

interface BoxPictureProps {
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
/** In milliseconds: the next animation takes a moment to draw, and until then the box stands there as it was. */
const kDrawing = 60;

/** A mystery box, moving. */
export const BoxPicture = ({ assetName, phase, delay = 0, isStill = false, style }: BoxPictureProps) => {
  const [hasLanded, setLanded] = useState(false);
  const isWaiting = phase === 'idle' || (phase === 'start' && hasLanded);
  const source = MysteryBoxUtils.getRewardsFlowAnimForMysteryBoxWithAssetName(assetName, isWaiting ? 'idle' : phase);
  const isAtRest = isStill || isMotionReduced();
  const name = isWaiting ? 'waiting' : phase;
  const [lastDrawn, setLastDrawn] = useState({ name, source });
  useEffect(() => {
    const timer = setTimeout(() => setLastDrawn({ name, source }), kDrawing);
    return () => clearTimeout(timer);
  }, [name, source]);
  return (
    <View style={[styles.box, style]}>
      {lastDrawn.name !== name && (
        <OverlayLottie
          autoPlayDisabled
          key={`last ${lastDrawn.name}`}
          source={lastDrawn.source}
          progress={0}
          style={styles.last}
        />
      )}
      <OverlayLottie
        key={name}
        source={source}
        loop={isWaiting}
        delay={delay}
        autoPlayDisabled={isAtRest}
        progress={isAtRest && !isWaiting ? kLastPicture : 0}
        onAnimationFinish={() => setLanded(true)}
        style={styles.fill}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  box: { pointerEvents: 'none' },
  fill: { width: '100%', height: '100%' },
  last: { ...StyleSheet.absoluteFill },
});
