/*
 * Shows the offered ages as radio buttons in two rows and keeps the choice in the age gate store,
 * not in the component. The surrounding dialog gets calculateResults through a callback and can
 * run it from its own button; isInputValid tells whether there is a choice to record.
 */
import { action } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { CapsuleButton } from '@/ui/controls/CapsuleButton';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { FittingText } from '@/ui/platform/FittingText';
import { Fonts, FontNames, NeutralColors, PrimaryColors, semantic } from '@/ui/theme/tokens';
import '../texts/complianceTexts';
import { AgeGateFeatureTaxonomy, AgeGateTaxonomy } from './AgeGateTaxonomy';
import { ageLabel, AgeRange, areRangesWhole, offeredRanges } from './AgeRange';
import { calculateResults } from './calculateResults';

/** Between two buttons of a row. */
export const kButtonHorizontalSpacing = 12;

interface AgeRangeUIProps {
  /** Is given the function that records the choice, for the dialog's button. */
  readonly calculateResultsCallback: (calculate: () => void) => void;
}

/** Four ranges of age, of which the player chooses one. */
export const AgeRangeUI = observer(function AgeRangeUI({ calculateResultsCallback }: AgeRangeUIProps) {
  const store = DependencyContainer.get(ScreenStoreTypes.AgeGate);
  // A state initialiser runs during the first render and not on later ones, so the dialog has the
  // function before anything can be pressed.
  useState(() => calculateResultsCallback(calculateResults));
  // Both fields change in one action, so observers do not see a new range with the old validity.
  const select = action((range: AgeRange) => {
    store.selectedAgeRange = range;
    store.isInputValid = range !== AgeRange.None;
  });
  // The store outlives the dialog, so a choice from an earlier showing is cleared.
  useMountEffect(() => select(AgeRange.None));
  const { ageRanges, selectedAgeRange } = store;
  // Checked before drawing, because the labels below index ageRanges with a non-null assertion.
  if (!areRangesWhole(ageRanges)) {
    AgeGateTaxonomy.trackAgeGateError(AgeGateFeatureTaxonomy.range);
    throw new Error('Age Gate cannot display because of insufficient age range data.');
  }
  // Labels are found by a range's place in offeredRanges: with [10, 12] first, Range1 reads 10-12,
  // and a last pair of [18, -1] reads 18+.
  return (
    <View style={styles.ranges}>
      {[offeredRanges.slice(0, 2), offeredRanges.slice(2)].map(row => (
        <View key={row[0]} style={styles.row}>
          {row.map(range => (
            <CapsuleButton
              key={range}
              title={ageLabel(ageRanges[offeredRanges.indexOf(range)]!)}
              accessibilityRole="radio"
              aria-checked={range === selectedAgeRange}
              debounceDuration={0}
              borderRadius={kHeight / 2}
              onPress={() => select(range)}
              style={[styles.button, range === selectedAgeRange && styles.chosen]}
              titleStyle={[styles.title, range === selectedAgeRange && styles.chosenTitle]}
            />
          ))}
        </View>
      ))}
      <FittingText style={styles.disclaimer}>{loc('age_gate_disclaimer')}</FittingText>
    </View>
  );
});

/**
 * Declared below the component, which reads it only when rendering, after the module has loaded.
 */
const kHeight = 48;

const styles = StyleSheet.create({
  ranges: { gap: 12, paddingHorizontal: 25 },
  row: { flexDirection: 'row', gap: kButtonHorizontalSpacing },
  button: { position: 'relative', flex: 1, height: kHeight },
  chosen: { backgroundColor: PrimaryColors.denim },
  title: { fontFamily: FontNames.museo700, fontSize: 20, lineHeight: 24 },
  chosenTitle: { color: NeutralColors.white },
  disclaimer: { ...Fonts.label2, color: semantic.quietText, textAlign: 'center' },
});
