/*
 * Draws the analytics records as a table that scrolls sideways, one line to a record beneath a
 * line of headings. The rows are made first as arrays of text and then laid out column by column,
 * so that a column can take its width from its own contents.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { safeText } from '@/core/logging/safeText';
import { MainColors, radii } from '@/ui/theme/tokens';
import { debugMenuStyles } from '../menu/debugMenuStyles';
import { DebugPage } from '../menu/DebugPage';
import { timeOf, useTrackCalls } from './useTrackCalls';

/** The words of a record, from the coarse to the fine. */
const kWords = ['counter', 'kingdom', 'phylum', 'class', 'family', 'genus', 'value', 'attribute'];
/** Keeps its line. */
const kNothing = '\u00a0';
/**
 * Cells are looked up by the position of their heading, so this order has to match that of the
 * rows below: 0 is the time, 1 the event, 2 the counter.
 */
const kColumns = ['time', 'kind', ...kWords];

/** What the app has told analytics lately, a record a row. */
export default function TrackCallsTableScreen() {
  const records = useTrackCalls();
  // A missing word becomes an empty string here and kNothing when drawn. A cell without text could
  // differ in height and push the records of one column out of step with the next.
  const rows = records.map(record => [
    timeOf(record),
    record.tallyoEvent,
    ...kWords.map(word => (record[word] == null ? '' : safeText(record[word]))),
  ]);
  return (
    <DebugPage>
      <ScrollView horizontal style={styles.table}>
        {kColumns.map((name, column) => (
          <View key={name} style={styles.column}>
            <Text style={[debugMenuStyles.cellHeadingText, styles.cell]}>{name}</Text>
            {rows.map((row, index) => (
              <Text key={index} numberOfLines={1} style={[debugMenuStyles.cellBodyText, styles.cell, styles.line]}>
                {row[column] || kNothing}
              </Text>
            ))}
          </View>
        ))}
      </ScrollView>
    </DebugPage>
  );
}

const styles = StyleSheet.create({
  table: { borderRadius: radii.card, backgroundColor: MainColors.cardBackground },
  column: { minWidth: 70, maxWidth: 260 },
  cell: { width: undefined, paddingHorizontal: 10, paddingVertical: 7 },
  line: { borderTopWidth: 1, borderTopColor: MainColors.cellDivider },
});
