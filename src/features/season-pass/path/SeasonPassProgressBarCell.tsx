import { Animated, StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { Gradient } from '@/ui/layout/Gradient';
import { SeasonPathColors } from '../featureColours';
import { SeasonPassTheme } from '../models/SeasonTheme';
import { CellPosition } from './CellPosition';
import { usePathMotion } from './PathMotion';
import { gemPlaceIn } from './pathLayout';

interface SeasonPassProgressBarCellProps {
  /** The height of the row, without what stands above the first one. */
  cellHeight: number;
  cellPosition: CellPosition;
  /** From 0. */
  level: number;
  /** The width of the row: the line runs down its middle. */
  width: number | '100%';
  /** Where the line ends, in levels, in place of where the player is. */
  animatedValueOverride?: Animated.Value | undefined;
}

/** A level's piece of the line that ends at the points reached. */
export function SeasonPassProgressBarCell({
  animatedValueOverride,
  cellHeight,
  cellPosition,
  level,
  width,
}: SeasonPassProgressBarCellProps) {
  const path = usePathMotion();
  const theme = DependencyContainer.get(ScreenStoreTypes.SeasonPass).currentSeasonThemeConfig?.theme;
  const end = (animatedValueOverride ?? path?.lineEnd) as Animated.Value | undefined;
  const gem = gemPlaceIn(cellHeight);
  const [top, bottom] = [level - gem / cellHeight, level + 1 - gem / cellHeight];
  // The line runs from the first gem to the last one.
  const from = cellPosition === CellPosition.First ? gem : 0;
  const to = cellPosition === CellPosition.Last ? gem : cellHeight;
  return (
    <View style={[styles.row, { width, paddingTop: from, height: to }]}>
      <View style={[styles.line, theme === SeasonPassTheme.Light ? styles.aheadInLight : styles.ahead]}>
        {end && (
          <Animated.View
            style={{
              height: cellHeight,
              marginTop: -from,
              transform: [
                {
                  translateY: end.interpolate({
                    inputRange: [top, bottom],
                    outputRange: [-cellHeight, 0],
                    extrapolate: 'clamp',
                  }),
                },
              ],
            }}
          >
            <Gradient colors={SeasonPathColors.line} end={{ x: 1, y: 0 }} style={styles.whole} />
          </Animated.View>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', pointerEvents: 'none' },
  line: { flex: 1, width: 8, overflow: 'hidden' },
  ahead: { backgroundColor: SeasonPathColors.lineAhead },
  aheadInLight: { backgroundColor: SeasonPathColors.lineAheadLight },
  whole: { flex: 1 },
});
