/*
 * Draws copies of the board's bonus squares exactly over the real ones and lets them pulse with a
 * white ring and a shadow. The places arrive as shares of the board's viewport, so the copies are
 * nested in a container that covers this viewport. The caller's content lies in a second full-size
 * layer on top; both layers are box-none, so a tap that the content does not take reaches the tour
 * step below.
 */
import { observer } from 'mobx-react-lite';
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { between } from '@/ui/animation/between';
import { easings } from '@/ui/animation/easings';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { GameboardPositionableContent } from '@/ui/dialog/blockers/GameboardPositionableContent';
import { HexOpacity } from '@/ui/theme/colourHelpers';
import { NeutralColors } from '@/ui/theme/tokens';
import { GameboardComponentKeys, useGameboardComponentPosition } from '../screens/useGameboardComponentPosition';
import { BonusTile } from './BonusTile';
import type { BonusTileType } from './bonusTileLabels';
import { TourStep } from './TourStep';
import { useBoardArea } from './useBoardArea';

const components = [GameboardComponentKeys.BonusTiles];
/** The size of a label as a share of its square, as on the board. */
const kLabel = 0.455;
/**
 * Milliseconds for one direction: growing and shrinking together take 1400.
 */
const kPulse = 700;

interface GameboardHighlightBonusTilesProps {
  isBoardCovered?: boolean;
  children?: ReactNode;
}

/** Lights up the board's free bonus squares under content with a container of its own. A tap beside that closes the dialog. */
export const GameboardHighlightBonusTiles = observer((props: GameboardHighlightBonusTilesProps) => {
  const { layout, size, onLayout } = useBoardArea();
  // An empty list until the board has told its positions, so the step opens without lit squares
  // and gets them later.
  const tiles = useGameboardComponentPosition(components)?.bonusTilesPositionProps ?? [];
  const scale = usePulse();
  // 0 until both layout and size are known. With a viewport of 360 points and a square of 0.1, the
  // label gets 360 * 0.1 * 0.455, about 16.4 points.
  const viewportWidth = (layout?.boardViewport.width ?? 0) * (size?.width ?? 0);
  return (
    <>
      <View pointerEvents="box-none" style={StyleSheet.absoluteFill}>
        <TourStep isBoardCovered={props.isBoardCovered} onLayout={onLayout}>
          {layout && (
            <GameboardPositionableContent {...layout.boardViewport} style={styles.viewport}>
              {tiles.map(({ bonusTilePositionProps: place, bonusTileType }) => (
                <GameboardPositionableContent key={`${place.top} ${place.left}`} {...place}>
                  <Animated.View style={[styles.lit, { transform: [{ scale }] }]}>
                    <BonusTile
                      tileType={bonusTileType as BonusTileType}
                      fontSize={viewportWidth * (place.width ?? 0) * kLabel}
                      style={styles.tile}
                    />
                  </Animated.View>
                </GameboardPositionableContent>
              ))}
            </GameboardPositionableContent>
          )}
        </TourStep>
      </View>
      <View pointerEvents="box-none" style={StyleSheet.absoluteFill}>
        {props.children}
      </View>
    </>
  );
});

/** One value moves all squares. */
function usePulse() {
  // Held in state so that a new render does not replace the value that the loop is driving.
  const [pulse] = useState(() => new Animated.Value(0));
  useEffect(() => {
    // The value then rests at 0 and the squares stay lit at their normal size.
    if (isMotionReduced()) return undefined;
    const go = (toValue: number) =>
      Animated.timing(pulse, {
        toValue,
        duration: kPulse,
        easing: easings.inOutEase,
        useNativeDriver: true,
        isInteraction: false,
      });
    // The loop has no end, so its timings are not counted as interactions: work waiting for those
    // to finish would otherwise be held up. The cleanup stops it.
    const pulsing = Animated.loop(Animated.sequence([go(1), go(0)]));
    pulsing.start();
    return () => pulsing.stop();
  }, [pulse]);
  return between(pulse, 1, 1.14);
}

/**
 * The viewport clips its content, so squares that reach past the visible board, and their glow,
 * are cut off at its edge.
 */
const styles = StyleSheet.create({
  viewport: { overflow: 'hidden' },
  lit: {
    width: '100%',
    height: '100%',
    borderRadius: 7,
    boxShadow: `0 0 0 2px ${NeutralColors.white}, 0 1px 8px 2px ${NeutralColors.quillInk}${HexOpacity(0.5)}`,
  },
  tile: { width: '100%', height: '100%' },
});
