/*
 * Lays out a card with a title, a picker and the details of whatever is picked. The picker keeps
 * just its open or closed state; the selected option belongs to the caller, who passes it in and
 * hears of a new choice through onOptionSelected. With no options the picker is left out, while
 * the title and children still render.
 */
import { type ReactNode, useState } from 'react';
import { Image, StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { CardBottom } from '@/ui/controls/cards';
import { MainColors, NeutralColors, PrimaryColors, radii } from '@/ui/theme/tokens';
import { debugMenuStyles } from '../menu/debugMenuStyles';

interface PickerProps<Option extends string> {
  /**
   * Each option serves as its own label and React key, so the options must be distinct.
   */
  options: readonly Option[];
  /**
   * While this is undefined the closed picker reads "Select Item...".
   */
  selectedOption: Option | undefined;
  onOptionSelected: (option: Option) => void;
}

interface SectionProps<Option extends string> {
  title: string;
  pickerProps: PickerProps<Option>;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A heading, a choice and what there is to say of the chosen one. */
export const DebugPopupEventsViewSection = <Option extends string>(props: SectionProps<Option>) => (
  <CardBottom style={[styles.section, props.style]}>
    <Text style={[debugMenuStyles.sectionHeaderText, styles.title]}>{props.title}</Text>
    {props.pickerProps.options.length > 0 && <Picker {...props.pickerProps} />}
    {props.children}
  </CardBottom>
);

/** Opens in its place, so that it works the same inside a dialog on every platform. */
const Picker = <Option extends string>({ options, selectedOption, onOptionSelected }: PickerProps<Option>) => {
  const [isOpen, setOpen] = useState(false);
  // Closes the list before telling the caller. Choosing the option that is already selected is
  // reported as well, since nothing here compares the two.
  const choose = (option: Option) => {
    setOpen(false);
    onOptionSelected(option);
  };
  return (
    <View style={styles.picker}>
      <BetterTouchableOpacity
        aria-expanded={isOpen}
        debounceDuration={0}
        onPress={() => setOpen(!isOpen)}
        style={styles.option}
      >
        <Text style={[debugMenuStyles.cellHeadingText, styles.text]}>{selectedOption ?? 'Select Item...'}</Text>
        <Image
          source={Images.icon_pagination_arrow_right}
          tintColor={PrimaryColors.denim}
          style={[styles.arrow, isOpen && styles.up]}
        />
      </BetterTouchableOpacity>
      {isOpen &&
        options.map(option => (
          <BetterTouchableOpacity key={option} onPress={() => choose(option)} style={[styles.option, styles.other]}>
            <Text style={[debugMenuStyles.cellBodyText, styles.text]}>{option}</Text>
          </BetterTouchableOpacity>
        ))}
    </View>
  );
};

/**
 * The entry called text follows a shared text style in each style array, so its undefined width
 * cancels a width set there and lets flex fill the row. The arrow image points right: 90 degrees
 * turns it down while closed, and the transform in up replaces that one rather than adding to it,
 * so the open arrow stands at -90 degrees, pointing up.
 */
const styles = StyleSheet.create({
  section: { padding: 11 },
  title: { marginBottom: 8, textAlign: 'center' },
  picker: {
    marginBottom: 10,
    borderWidth: 1,
    borderColor: MainColors.cellDivider,
    borderRadius: radii.chip,
    backgroundColor: NeutralColors.white,
  },
  option: { flexDirection: 'row', alignItems: 'center', minHeight: 40, paddingHorizontal: 12 },
  other: { borderTopWidth: 1, borderTopColor: MainColors.cellDivider },
  text: { flex: 1, width: undefined },
  arrow: { width: 8, height: 13, transform: [{ rotate: '90deg' }] },
  up: { transform: [{ rotate: '-90deg' }] },
});
