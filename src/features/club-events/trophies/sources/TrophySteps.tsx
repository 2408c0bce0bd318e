import { StyleSheet, View } from 'react-native';
import { useIsNarrow } from '@/ui/hooks/useIsNarrow';
import type { TrophyRow } from './cardData';
import { GuildsTrophySourcesCell } from './GuildsTrophySourcesCell';

/** More are folded away. */
export const kStepsAtFirst = 4;

/** Stairs: each step of a row is higher than the one before. */
export function TrophySteps({ steps }: { readonly steps: readonly TrophyRow[] }) {
  const most = useIsNarrow() ? 2 : 4;
  const rows = Array.from({ length: Math.ceil(steps.length / most) }, (_, row) =>
    steps.slice(row * most, (row + 1) * most),
  );
  return rows.map((row, place) => (
    <View key={place} style={styles.row}>
      {row.map((step, index) => (
        <GuildsTrophySourcesCell key={step.criteria} index={index} {...step} />
      ))}
      {/* The last row's steps are no wider than those above. */}
      {place > 0 && Array.from({ length: most - row.length }, (_, gap) => <View key={gap} style={styles.gap} />)}
    </View>
  ));
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 5, marginTop: 10 },
  gap: { flex: 1 },
});
