import { StyleSheet, View } from 'react-native';
import type { TrophyRow } from './cardData';
import { GuildsTrophySourcesCell } from './GuildsTrophySourcesCell';

export const kStepsInRow = 4;

/** Stairs: each step of a row is higher than the one before. */
export function TrophySteps({ steps }: { readonly steps: readonly TrophyRow[] }) {
  const rows = Array.from({ length: Math.ceil(steps.length / kStepsInRow) }, (_, row) =>
    steps.slice(row * kStepsInRow, (row + 1) * kStepsInRow),
  );
  return rows.map((row, place) => (
    <View key={place} style={styles.row}>
      {row.map((step, index) => (
        <GuildsTrophySourcesCell key={step.criteria} index={index} {...step} />
      ))}
      {/* The last row's steps are no wider than those above. */}
      {place > 0 && Array.from({ length: kStepsInRow - row.length }, (_, gap) => <View key={gap} style={styles.gap} />)}
    </View>
  ));
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 5, marginTop: 10 },
  gap: { flex: 1 },
});
