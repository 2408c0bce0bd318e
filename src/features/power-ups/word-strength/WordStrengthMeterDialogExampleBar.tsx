import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import { loc } from '@/core/text/loc';
import { Gradient } from '@/ui/layout/Gradient';
import { FontNames } from '@/ui/theme/tokens';
import { WordStrengthColors } from '../featureColours';
import './texts/wordStrengthTexts';

const stops = [
  WordStrengthColors.dialogBarGradientStart,
  WordStrengthColors.dialogBarGradientMid1,
  WordStrengthColors.dialogBarGradientMid2,
  WordStrengthColors.dialogBarGradientEnd,
] as const;
const labels = [
  ['word_strength_meter_good', WordStrengthColors.dialogGoodLabel],
  ['word_strength_meter_great', WordStrengthColors.dialogGreatLabel],
  ['word_strength_meter_amazing', WordStrengthColors.dialogAmazingLabel],
] as const;

/** What the meter on the board shows, from good to amazing. */
export const WordStrengthMeterDialogExampleBar = observer(function WordStrengthMeterDialogExampleBar() {
  return (
    <View style={styles.strip}>
      <Gradient colors={stops} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.bar} />
      <View style={styles.labels}>
        {labels.map(([key, color]) => (
          <Text key={key} allowFontScaling={false} style={[styles.label, { color }]}>
            {loc(key)}
          </Text>
        ))}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  strip: {
    alignItems: 'center',
    justifyContent: 'center',
    width: '100%',
    height: 85,
    backgroundColor: WordStrengthColors.dialogBarBackground,
  },
  bar: { width: 292, maxWidth: '94%', height: 25, margin: 10, borderRadius: 12.5 },
  labels: { flexDirection: 'row', justifyContent: 'space-around', width: 292, maxWidth: '94%', height: 15 },
  label: { fontFamily: FontNames.museo700, fontSize: 13, lineHeight: 15 },
});
