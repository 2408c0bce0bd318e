import type { ComponentProps, ReactNode, Ref } from 'react';
import { Animated, type HostInstance, Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { PointsPicture } from '@/features/season-pass';
import { Gradient } from '@/ui/layout/Gradient';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, radii } from '@/ui/theme/tokens';
import { DayColors } from '../featureColours';
import { kSegmentHeight } from './dayHeights';
import { useLoudCheckmark } from './useLoudCheckmark';

/** Today is open until it counts, and ending in its last hours. */
export type DayState = 'done' | 'open' | 'ending' | 'ahead';

interface DaySegmentProps {
  state: DayState;
  /** The colours of a day that counts. */
  fill: { readonly startColor: string; readonly endColor: string };
  /** Ground of a day that is still ahead. */
  track: string;
  text: string;
  /** What the last day of a milestone pays, and the picture that these keys fly off from. */
  keys?: number | undefined;
  takeKeyIcon?: Ref<HostInstance> | undefined;
  /** Celebrates the day. */
  isLoud: boolean;
}

/** One day of a milestone. */
export function DaySegment({ state, fill, track, text, keys, takeKeyIcon, isLoud }: DaySegmentProps) {
  const loud = useLoudCheckmark(isLoud);
  const withKeys = (content: ReactNode) => (
    <View style={styles.content}>
      {keys ? <PointsPicture ref={takeKeyIcon} style={styles.key} /> : null}
      {content}
    </View>
  );
  const before = (look: 'open' | 'ending' | 'ahead') => (
    <View style={[styles.face, { backgroundColor: track }, look !== 'ahead' && styles[look]]}>
      {keys
        ? withKeys(
            <FittingText
              numberOfLines={1}
              maxFontSizeMultiplier={1.1}
              style={[styles.count, { color: texts[look] ?? text }]}
            >
              {keys}
            </FittingText>,
          )
        : null}
    </View>
  );
  return (
    <View style={[styles.segment, keys ? styles.wide : null]}>
      {state !== 'done' && before(state)}
      {state === 'done' && (
        <>
          {loud.isMoving && <Layer style={{ opacity: loud.startOpacity }}>{before('open')}</Layer>}
          <Layer style={{ opacity: loud.fillOpacity, transform: [{ scaleX: loud.fillScale }] }}>
            <Gradient colors={[fill.startColor, fill.endColor]} end={kRight} style={[styles.face, styles.done]} />
          </Layer>
          <Layer style={{ opacity: loud.finishOpacity }}>{withKeys(<Check />)}</Layer>
          {loud.isMoving && (
            <Layer style={{ opacity: loud.checkOpacity, transform: [{ scale: loud.checkScale }] }}>
              <Check />
            </Layer>
          )}
        </>
      )}
    </View>
  );
}

const Layer = ({ style, children }: Pick<ComponentProps<typeof Animated.View>, 'children' | 'style'>) => (
  <Animated.View style={[styles.layer, style]}>{children}</Animated.View>
);
const Check = () => <Image source={Images.icon_checkmark_without_container} style={styles.check} />;

const kRight = { x: 1, y: 0 };
const texts = { open: DayColors.openText, ending: DayColors.endingText, ahead: undefined } as const;

const styles = StyleSheet.create({
  segment: { flex: 1, height: kSegmentHeight },
  wide: { flex: 1.75 },
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  face: { width: '100%', height: '100%', justifyContent: 'center', borderRadius: radii.chip },
  done: { boxShadow: DayColors.doneEdges },
  open: { backgroundColor: DayColors.open, boxShadow: `inset 0 0 0 2px ${DayColors.openEdge}` },
  ending: { backgroundColor: DayColors.ending, boxShadow: DayColors.doneEdges },
  content: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4 },
  key: { width: 24, height: 19 },
  count: { fontFamily: FontNames.museo700, fontSize: 15, lineHeight: 18 },
  check: { width: 14, height: 14 },
});
