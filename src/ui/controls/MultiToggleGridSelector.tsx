import { observer } from 'mobx-react-lite';
import { useState, type ReactElement } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { BetterTouchableOpacity } from './BetterTouchableOpacity';

interface MultiToggleGridOption {
  readonly key: string;
  readonly renderItem: (isSelected: boolean) => ReactElement;
  /** Drawn pale; it can be chosen all the same. */
  readonly disabled?: boolean;
}

interface MultiToggleGridSelectorProps {
  options: readonly MultiToggleGridOption[];
  onItemSelected: (key: string) => void;
  /** Read once. */
  defaultItemKey?: string;
  numColumns?: number;
  containerStyle?: StyleProp<ViewStyle>;
}

const rowsOf = <T,>(items: readonly T[], length: number): T[][] =>
  Array.from({ length: Math.ceil(items.length / length) }, (_, row) => items.slice(row * length, (row + 1) * length));

/** A grid of options of which one is selected. It does not scroll. */
export const MultiToggleGridSelector = observer(function MultiToggleGridSelector({
  options,
  onItemSelected,
  defaultItemKey,
  numColumns = 4,
  containerStyle,
}: MultiToggleGridSelectorProps) {
  const [selectedItem, setSelectedItem] = useState(defaultItemKey ?? options[0]?.key);
  const select = (key: string) => {
    setSelectedItem(key);
    onItemSelected(key);
  };
  return (
    <View style={[styles.grid, containerStyle]}>
      {rowsOf(options, numColumns).map(row => (
        <View key={row[0]!.key} style={styles.row}>
          {row.map(({ key, renderItem, disabled }) => (
            <BetterTouchableOpacity
              key={key}
              debounceDuration={0}
              onPress={() => select(key)}
              style={disabled && styles.pale}
            >
              {renderItem(key === selectedItem)}
            </BetterTouchableOpacity>
          ))}
        </View>
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  grid: { alignItems: 'center' },
  row: { flexDirection: 'row' },
  pale: { opacity: 0.35 },
});
