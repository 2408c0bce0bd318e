/*
 * Draws a card with a heading and one row for each condition: its key in the label column, its
 * description beside it. A met condition is coloured and ends in a check mark, an unmet one
 * differs by its font. The whole card can be pressed when it is given a handler; single rows
 * can't.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import { FittingText } from '@/ui/platform/FittingText';
import { AccentColors, FontNames } from '@/ui/theme/tokens';
import { kLabelColumn } from './DebugMenuHorizontalMapCell';
import { debugMenuStyles } from './debugMenuStyles';
import { TouchableCard } from './TouchableCard';

/** One condition and whether it is met. */
interface DebugCriterion {
  /**
   * Both the label and the React key of its row, so it must be unique within one cell.
   */
  readonly key: string;
  readonly description: string;
  readonly isChecked: boolean;
}

interface DebugMenuChecklistCellProps {
  title: string;
  data: readonly DebugCriterion[];
  onPress?: (() => unknown) | undefined;
}

/** Why a feature shows, or does not. */
export const DebugMenuChecklistCell = ({ title, data, onPress }: DebugMenuChecklistCellProps) => (
  <TouchableCard onPress={onPress}>
    <Text style={debugMenuStyles.cellHeadingText}>{title}</Text>
    {data.map(({ key, description, isChecked }) => {
      // Goes last in both style arrays, so that its colour or font wins over the shared text
      // style.
      const look = isChecked ? styles.met : styles.unmet;
      return (
        <View key={key} style={styles.row}>
          <FittingText numberOfLines={1} style={[debugMenuStyles.cellBodyText, styles.key, look]}>
            {key}
          </FittingText>
          <Text style={[debugMenuStyles.cellBodyText, styles.description, look]}>
            {description}
            {isChecked && (
              <>
                {' '}
                <Image source={Images.icon_checkmark_extra_small} style={styles.mark} />
              </>
            )}
          </Text>
        </View>
      );
    })}
  </TouchableCard>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: 1 },
  key: kLabelColumn,
  description: { flex: 1, width: undefined, textAlign: 'left' },
  met: { color: AccentColors.leaf },
  unmet: { fontFamily: FontNames.museo500 },
  mark: { width: 14, height: 14 },
});
