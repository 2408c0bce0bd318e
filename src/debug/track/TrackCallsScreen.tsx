/*
 * Draws the recent analytics records as cards, headed by time and event, with the remaining words
 * of the record as the card's entries. The hook renders the screen anew on a timer, so the list is
 * rebuilt from the ledger on each pass.
 */
import { StyleSheet, View } from 'react-native';
import { safeText } from '@/core/logging/safeText';
import { radii } from '@/ui/theme/tokens';
import { DebugMenuHorizontalMapCell } from '../menu/DebugMenuHorizontalMapCell';
import { DebugPage } from '../menu/DebugPage';
import { timeOf, useTrackCalls } from './useTrackCalls';

/** What the app has told analytics lately. */
export default function TrackCallsScreen() {
  return (
    <DebugPage>
      <View style={styles.cards}>
        {useTrackCalls().map((record, index) => {
          const { clientDeviceTs: _time, tallyoEvent, ...words } = record;
          // The loose comparison drops null and undefined but keeps 0, false and an empty string:
          // a record whose value is 0 still shows it.
          const said = Object.entries(words).filter(([, word]) => word != null);
          return (
            <DebugMenuHorizontalMapCell
              key={index}
              title={`${timeOf(record)} ${tallyoEvent}`}
              data={new Map(said.map(([name, word]) => [name, safeText(word)]))}
            />
          );
        })}
      </View>
    </DebugPage>
  );
}

const styles = StyleSheet.create({ cards: { borderRadius: radii.card, overflow: 'hidden' } });
