import type { ComponentType } from 'react';
import { StyleSheet, Text, View, type StyleProp, type TextStyle, type ViewProps, type ViewStyle } from 'react-native';
import { isStringNonEmpty } from '@/core/utils/texts';
import { HighlightText } from '@/ui/controls/HighlightText';
import { debugMenuStyles } from './debugMenuStyles';
import { TouchableCard } from './TouchableCard';

interface RowHighlight {
  readonly keyHighlightTextStyle?: StyleProp<TextStyle>;
  readonly valueHighlightTextStyle?: StyleProp<TextStyle>;
}

export interface DebugMenuHorizontalMapCellProps {
  /** By label, in the order of the rows. */
  data: ReadonlyMap<string, unknown>;
  title?: string | undefined;
  onPress?: (() => unknown) | undefined;
  Wrapper?: ComponentType<ViewProps> | undefined;
  style?: StyleProp<ViewStyle>;
  /** The look of the labels. */
  styleItemKey?: StyleProp<TextStyle>;
  /** By label, how its parts between "<b>" and "</b>" look, and those of its value. */
  dataHighlightStyles?: ReadonlyMap<string, RowHighlight> | undefined;
}

const textOf = (value: unknown): string => (typeof value === 'object' ? JSON.stringify(value) : String(value ?? ''));

/** A table of labels and values. */
export const DebugMenuHorizontalMapCell = ({
  data,
  title,
  onPress,
  Wrapper,
  style,
  styleItemKey,
  dataHighlightStyles,
}: DebugMenuHorizontalMapCellProps) => (
  <TouchableCard onPress={onPress} Wrapper={Wrapper} style={style}>
    {isStringNonEmpty(title) && <Text style={[debugMenuStyles.cellHeadingText, styles.title]}>{title}</Text>}
    {Array.from(data, ([label, value]) => (
      <View key={label} style={styles.row}>
        <HighlightText
          baseTextStyle={[debugMenuStyles.cellBodyText, styles.label, styleItemKey]}
          highlightTextStyle={dataHighlightStyles?.get(label)?.keyHighlightTextStyle}
        >
          {label}
        </HighlightText>
        <HighlightText
          selectable={!onPress}
          baseTextStyle={[debugMenuStyles.cellBodyText, styles.value]}
          highlightTextStyle={dataHighlightStyles?.get(label)?.valueHighlightTextStyle}
        >
          {textOf(value)}
        </HighlightText>
      </View>
    ))}
  </TouchableCard>
);

/** The labels' column, which other tables of the menu share. */
export const kLabelColumn = { width: 125, marginRight: 10, textAlign: 'right' } as const;

const styles = StyleSheet.create({
  title: { marginBottom: 2 },
  row: { flexDirection: 'row', paddingVertical: 1 },
  /** Long labels take more lines, and no room from their values. */
  label: { ...kLabelColumn, maxWidth: '50%' },
  value: { flex: 1, width: undefined, textAlign: 'left' },
});
