/*
 * Draws a card with one line for each store in the start-up record, showing its place, its name, a
 * bar on a time axis and the time until it was ready. The list works out the earliest creation and
 * the latest ready time once and hands both to the lines, so that all bars share one scale. A new
 * draw comes from the flags read while counting, and then takes the record's current entries
 * along.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import { DependencyContainer, InjectableBase } from '@/core/container';
import { startUpRecord, type StartUpEntry } from '@/core/container/startUpRecord';
import { loc } from '@/core/text/loc';
import { FittingText } from '@/ui/platform/FittingText';
import { Fonts, MainColors, NeutralColors, PrimaryColors } from '@/ui/theme/tokens';
import { Card } from './Card';

/** Every store in the order in which it became ready, and when. */
export const StoreList = observer(function StoreList() {
  // Has to run during the render: the observer tracks only what is read there.
  const count = countReadyStores();
  const entries = startUpRecord.list;
  const begin = Math.min(...entries.map(({ created }) => created));
  // A store that is not ready counts as begin, so it cannot stretch the axis: ready times of 140
  // and none, with begin at 100, give 140.
  const end = Math.max(...entries.map(({ ready = begin }) => ready));
  const note = loc('debug_start_stores_note', { count, time: Math.round(end - begin) });
  return (
    <Card title={loc('debug_start_stores_title')} note={note}>
      {entries.map((entry, index) => (
        <StoreLine key={entry.name} place={index + 1} entry={entry} begin={begin} end={end} />
      ))}
    </Card>
  );
});

/** The record itself is not observed: reading the stores' own flags draws the list again as they become ready. */
const countReadyStores = (): number =>
  DependencyContainer.tokens
    .map(token => DependencyContainer.get(token))
    .filter(store => store instanceof InjectableBase && store.initialized).length;

type StoreLineProps = { place: number; entry: StartUpEntry; begin: number; end: number };

function StoreLine({ place, entry: { name, started = Infinity, ready = Infinity }, begin, end }: StoreLineProps) {
  // A time as a percentage of the axis: with begin 100 and end 300, 150 gives 25%. Later times,
  // Infinity too, stop at 100%. The divisor is at least 1, so an axis without length does not
  // divide by zero. The bar's width is a duration, so begin is added before the call and taken off
  // again here.
  const share = (time: number) => `${(100 * (Math.min(time, end) - begin)) / Math.max(end - begin, 1)}%` as const;
  return (
    <View style={styles.line}>
      <Text style={styles.place}>{place}</Text>
      <View style={styles.store}>
        <FittingText numberOfLines={1} style={styles.name}>
          {name}
        </FittingText>
        <View style={styles.track}>
          <View
            style={[styles.bar, { marginLeft: share(started), width: share(begin + Math.max(ready - started, 0)) }]}
          />
        </View>
      </View>
      <Text style={styles.time}>{ready === Infinity ? '…' : `${(ready - begin).toFixed(1)} ms`}</Text>
    </View>
  );
}

/**
 * The track hides what overflows: a store that has started but is not ready gets a bar as wide as
 * the track, cut off at its right edge. The minimum width keeps very short starts visible.
 */
const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingVertical: 7,
    borderTopWidth: 1,
    borderTopColor: MainColors.cellDivider,
  },
  place: { ...Fonts.smallCtaBold, width: 22, textAlign: 'right', color: NeutralColors.slateFeather },
  store: { flex: 1, gap: 4 },
  name: { ...Fonts.header2, color: NeutralColors.quillInk },
  track: { height: 4, borderRadius: 2, overflow: 'hidden', backgroundColor: NeutralColors.titanium },
  bar: { height: 4, minWidth: 4, borderRadius: 2, backgroundColor: PrimaryColors.denim },
  time: { ...Fonts.label6, width: 66, textAlign: 'right', color: NeutralColors.slate },
});
