/*
 * Builds a debug dialog around a single AfterTurnEditor that lives as long as the dialog is
 * mounted. The editor's sections become blocks, one for a category, with a cell limit on top and a
 * row for each card type below. An edit in a field goes straight to a setter of the editor, and
 * the fields take their content back from the editor's values, so they keep no text of their own.
 * The dialog's button hands over to submitSettings, and an error held by the editor is shown under
 * the title.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, Text, TextInput, View } from 'react-native';
import { CapsuleButton } from '@/ui/controls/CapsuleButton';
import { CheckBox } from '@/ui/controls/CheckBox';
import { DialogTitle } from '@/ui/dialog/standard/dialogTexts';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { FittingText } from '@/ui/platform/FittingText';
import { AccentColors, Fonts, MainColors, NeutralColors, radii } from '@/ui/theme/tokens';
import { AfterTurnEditor } from './AfterTurnEditor';

/** The order in which suggestions come after a move, how many, and which at all. */
export const DebugMenuAfterTurnDialog = observer(function DebugMenuAfterTurnDialog() {
  // The initializer runs on the first render only, so redraws while someone is typing keep the
  // same editor and the edits in it.
  const [editor] = useState(() => new AfterTurnEditor());
  return (
    <StandardDialog
      TextSection={<Heading error={editor.error} />}
      middleContent={<Settings editor={editor} />}
      middleContentStyle={styles.settings}
      onPress={() => editor.submitSettings()}
      buttonProps={{ keepOpenOnPress: true }}
    />
  );
});

/**
 * Not an observer itself: the error is read while DebugMenuAfterTurnDialog renders, so it is that
 * component which redraws the heading when the error changes. With undefined the line is left out.
 */
const Heading = ({ error }: { error: string | undefined }) => (
  <View style={styles.heading}>
    <DialogTitle numberOfLines={1} adjustsFontSizeToFit>
      After Turn Debug Tool
    </DialogTitle>
    {error && <Text style={styles.error}>{error}</Text>}
  </View>
);

/**
 * Needs its own observer because the sections are read in this render, not in the parent's, which
 * only passes the editor on. Category and type serve as React keys, so a category may appear once
 * in the list and a type once within its section.
 */
const Settings = observer(function Settings({ editor }: { editor: AfterTurnEditor }) {
  return (
    <>
      {editor.sections.map(({ category, maxCells, cells }) => (
        <View key={category}>
          <View style={styles.row}>
            <Text style={[styles.type, styles.category]}>{category}</Text>
            <Text style={styles.text}>Max Cells: </Text>
            <NumberField
              label={`${category} Max Cells`}
              value={maxCells}
              onChange={value => editor.setMaxCells(value, category)}
            />
          </View>
          <View style={styles.row}>
            <Text style={styles.type} />
            {['Enabled?', 'Priority', 'Order'].map(label => (
              <FittingText key={label} numberOfLines={1} style={styles.label}>
                {label}
              </FittingText>
            ))}
          </View>
          {cells.map(({ type, enabled, priority, order }) => (
            <View key={type} style={styles.row}>
              <FittingText numberOfLines={1} style={styles.type}>
                {type}
              </FittingText>
              <View style={styles.box}>
                <CheckBox
                  accessibilityLabel={`${type} Enabled`}
                  value={enabled}
                  onValueChange={isEnabled => editor.toggleEnabled(isEnabled, type)}
                />
              </View>
              <PlaceField
                label={`${type} Priority`}
                place={priority}
                onChange={place => editor.setPriority(place, type)}
              />
              <PlaceField label={`${type} Order`} place={order} onChange={place => editor.setOrder(place, type)} />
            </View>
          ))}
        </View>
      ))}
      <CapsuleButton title="Reset to default" onPress={() => editor.resetConfig()} style={styles.reset} />
    </>
  );
});

interface NumberFieldProps {
  readonly label: string;
  readonly value: number;
  /**
   * Receives NaN when the text does not start with a number, for example after the field was
   * cleared, so whoever takes the value has to cope with that.
   */
  readonly onChange: (value: number) => void;
}

/**
 * The text shown is derived from the value: "12a" is parsed to 12 and comes back as "12", while an
 * emptied field gives NaN and comes back empty. Without the NaN case the reader would see the word
 * "NaN" and could not clear the field.
 */
const NumberField = ({ label, value, onChange }: NumberFieldProps) => (
  <TextInput
    accessibilityLabel={label}
    value={Number.isNaN(value) ? '' : String(value)}
    onChangeText={text => onChange(Number.parseInt(text, 10))}
    keyboardType="numeric"
    selectTextOnFocus
    style={styles.field}
  />
);

/**
 * Translates between places counted from 0 in the editor and from 1 on screen. A stored 2 is shown
 * as 3, and typing 3 reports 2. Typing 0 reports -1; should that come back as the place, -1 + 1 is
 * 0, which falls through to NaN and shows an empty field.
 */
interface PlaceFieldProps {
  readonly label: string;
  /**
   * Counted from 0; undefined means that the type has no place, and the field stays empty.
   */
  readonly place: number | undefined;
  readonly onChange: (place: number) => void;
}

/** Places begin with 1 for the reader. */
const PlaceField = ({ label, place = NaN, onChange }: PlaceFieldProps) => (
  <NumberField label={label} value={place + 1 || NaN} onChange={value => onChange(value - 1)} />
);

/**
 * The labels, the checkbox box and the number fields are all 50 wide, which keeps the headings
 * above their columns, while the type name takes the rest of the row. Change these widths
 * together.
 */
const styles = StyleSheet.create({
  heading: { alignItems: 'center', gap: 4, paddingTop: 16, paddingHorizontal: 40, paddingBottom: 8 },
  error: { ...Fonts.smallCta, color: AccentColors.scarlet, textAlign: 'center' },
  settings: { alignSelf: 'stretch', paddingHorizontal: 14 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 36 },
  text: { ...Fonts.label3, color: NeutralColors.slate },
  category: { ...Fonts.smallCtaBold },
  type: { ...Fonts.label3, flex: 1, color: NeutralColors.quillInk },
  label: { ...Fonts.label3, width: 50, color: NeutralColors.slate, textAlign: 'center' },
  box: { alignItems: 'center', width: 50 },
  field: {
    ...Fonts.label2,
    width: 50,
    height: 32,
    padding: 0,
    borderWidth: 1,
    borderColor: MainColors.cellDivider,
    borderRadius: radii.chip,
    color: NeutralColors.quillInk,
    backgroundColor: NeutralColors.white,
    textAlign: 'center',
  },
  reset: { position: 'relative', alignSelf: 'center', marginVertical: 12 },
});
