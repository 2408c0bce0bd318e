/*
 * Draws a layout as rows of coloured spaces, either for show or for editing. Giving onPressSpace
 * is what makes the difference: it adds the numbers along the top and left and makes each space a
 * button that reports its row and column. Row is memoised, so a redraw stays small as long as the
 * caller keeps its arrays and callback the same. Space also serves on its own, as a button to
 * choose a kind.
 */
import { memo } from 'react';
import { Pressable, Text, View } from 'react-native';
import { debugCustomGameboardStyles as styles } from './debugCustomGameboardStyles';
import { type BoardLayout, GetSpaceConfig } from './spaceTypes';

interface SpaceProps {
  spaceKey: number;
  /**
   * Above 20 a label is drawn. Below 40 its type shrinks along: at 30 it is 12, while from 40 on
   * the 15 of the style holds. At 8 there is colour alone.
   */
  size: number;
  isSelected?: boolean;
  name?: string;
  /**
   * Without it the space is disabled and has neither a button's role nor a pressed state.
   */
  onPress?: () => void;
}

/** One space. Those too small for a label go without. */
export const Space = ({ spaceKey, size, isSelected = false, name, onPress }: SpaceProps) => {
  // A key that is not in the map comes back as the purple '?', so an odd layout can still be
  // drawn.
  const { color, label } = GetSpaceConfig(spaceKey);
  return (
    <Pressable
      {...(onPress && { accessibilityRole: 'button' })}
      accessibilityLabel={name}
      aria-pressed={onPress && isSelected}
      disabled={!onPress}
      onPress={onPress}
      style={{ width: size, height: size, padding: size > 20 ? 1 : 0.5 }}
    >
      <View style={[styles.space, { backgroundColor: color }, isSelected && styles.selectedSpace]}>
        {size > 20 && <Text style={[styles.spaceLabel, size < 40 && { fontSize: size * 0.4 }]}>{label}</Text>}
      </View>
    </Pressable>
  );
};

interface DebugMenuCustomGameboardBoardViewProps {
  layout: BoardLayout;
  spaceSize: number;
  /** Without it the board only shows itself. */
  onPressSpace?: (row: number, column: number) => void;
}

/** A board of any size. */
export const DebugMenuCustomGameboardBoardView = ({
  layout,
  spaceSize,
  onPressSpace,
}: DebugMenuCustomGameboardBoardViewProps) => (
  <View>
    {onPressSpace && (
      <View style={styles.row}>
        {['', ...(layout[0] ?? []).keys()].map(column => (
          <Text key={column} style={styles.axisLabel}>
            {column === '' ? '' : Number(column) + 1}
          </Text>
        ))}
      </View>
    )}
    {layout.map((spaces, row) => (
      <Row key={row} {...{ row, spaces, spaceSize }} {...(onPressSpace && { onPressSpace })} />
    ))}
  </View>
);

/**
 * The memo compares these one by one and by identity, so a new spaces array or a new callback
 * draws the row again.
 */
type RowProps = Omit<DebugMenuCustomGameboardBoardViewProps, 'layout'> & { row: number; spaces: readonly number[] };

/** Drawn anew only when one of its own spaces has changed. */
const Row = memo(function Row({ row, spaces, spaceSize, onPressSpace }: RowProps) {
  return (
    <View style={styles.row}>
      {onPressSpace && <Text style={styles.axisLabel}>{row + 1}</Text>}
      {spaces.map((key, column) => (
        <Space
          key={column}
          spaceKey={key}
          size={spaceSize}
          {...(onPressSpace && {
            name: `Row ${row + 1}, column ${column + 1}`,
            // Counted from 0, as the layout is, though the name and the axis count from 1.
            onPress: () => onPressSpace(row, column),
          })}
        />
      ))}
    </View>
  );
});
