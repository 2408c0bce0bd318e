/*
 * Plays one star animation over a tile and calls onEnd when it finishes, fails or takes too long,
 * so that the owner can unmount it. The event's theme picks the animation by name, and its type
 * and that name give the address. With reduced motion or without an address nothing is drawn, but
 * onEnd still comes.
 */
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { OverlayLottie } from '@/ui/overlay/OverlayLottie';
import type { MinigameEvent } from '../../models/MinigameEvent';
import { EventTypeImageName } from '../../models/minigameNames';

const { tile_burst_blue, tile_burst_default, tile_burst_green, tile_burst_red } = EventTypeImageName;
const bursts = new Map([
  ['red', tile_burst_red],
  ['blue', tile_burst_blue],
  ['green', tile_burst_green],
]);

/** It reaches over the tiles around it. */
const kReach = 2.2;
/** An animation that does not come must not stay. */
const kLongest = 3000;

interface TileBurstProps {
  event: MinigameEvent;
  size: number;
  onEnd: () => void;
}

/** Stars that fly out from behind a tile. */
export function TileBurst({ event, onEnd, size }: TileBurstProps) {
  const name = bursts.get(event.themeConfig.tileFlipEffect) ?? tile_burst_default;
  const { uri = '' } = DependencyContainer.get(ScreenStoreTypes.MinigameEvents).getMinigameEventTypeImageSource(
    event.eventType,
    name,
  );
  useMountEffect(() => {
    // Also set where nothing is drawn: after a wait of 0 the owner can take back its flag.
    // Unmounting clears the timer, so a burst that ended earlier is not reported again by it.
    const timer = setTimeout(onEnd, isMotionReduced() || !uri ? 0 : kLongest);
    return () => clearTimeout(timer);
  });
  if (isMotionReduced() || !uri) return null;
  const side = size * kReach;
  // Negative, to centre the larger square on the tile: a size of 60 gives a side of 132 and an
  // edge of -36.
  const edge = (size - side) / 2;
  const report = (error: unknown) => {
    const message = `OverlayLottie failed to fetch URI: ${uri} Error: ${String(error)}`;
    DependencyContainer.get(ServiceTypes.Logging).warn('MinigameUITile', message);
    onEnd();
  };
  return (
    <View style={[styles.burst, { top: edge, left: edge }]}>
      <OverlayLottie
        source={{ uri }}
        imageAssetsFolder="lottie/"
        onAnimationFinish={onEnd}
        onError={report}
        style={{ width: side, height: side }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ burst: { position: 'absolute', pointerEvents: 'none' } });
