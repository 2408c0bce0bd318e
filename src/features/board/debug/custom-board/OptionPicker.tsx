/*
 * Shows a title and a row of options that scrolls sideways, with the chosen one in another colour.
 * It keeps no choice itself: a press reports the key through onSelect, and the mark moves once the
 * caller passes a new value.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { debugMenuStyles } from '@/debug/menu/debugMenuStyles';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { NeutralColors, PrimaryColors, radii } from '@/ui/theme/tokens';

interface OptionPickerProps {
  title: string;
  /**
   * Shown in the order of the map's entries. The keys tell options apart, while the text is merely
   * shown and read out.
   */
  options: ReadonlyMap<number, string>;
  /**
   * A value without an option marks none: with options from 3 to 15, a 20 leaves them all
   * unmarked.
   */
  value: number;
  /**
   * Also called for the option that is already chosen, so the caller must bear a repeat.
   */
  onSelect: (key: number) => void;
}

/** A row of choices, one of them made. */
export const OptionPicker = ({ title, options, value, onSelect }: OptionPickerProps) => (
  <View style={styles.picker}>
    <Text style={[debugMenuStyles.cellBodyText, styles.title]}>{title}</Text>
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.options}>
      {[...options].map(([key, label]) => (
        <BetterTouchableOpacity
          key={key}
          accessibilityRole="radio"
          aria-checked={key === value}
          accessibilityLabel={`${title} ${label}`}
          debounceDuration={0}
          onPress={() => onSelect(key)}
          style={[styles.option, key === value && styles.chosen]}
        >
          <Text style={[debugMenuStyles.cellHeadingText, key === value && styles.chosenText]}>{label}</Text>
        </BetterTouchableOpacity>
      ))}
    </ScrollView>
  </View>
);

const styles = StyleSheet.create({
  picker: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { width: 52 },
  options: { gap: 4 },
  option: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 34,
    height: 34,
    borderRadius: radii.chip,
    backgroundColor: NeutralColors.denimTint,
  },
  chosen: { backgroundColor: PrimaryColors.denim },
  chosenText: { color: NeutralColors.white },
});
