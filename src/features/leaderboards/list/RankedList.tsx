import { observer } from 'mobx-react-lite';
import { type ComponentType, type ReactElement, useEffect, useMemo, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { smoothList } from '@/ui/layout/smoothList';
import { stackedPlaces } from '@/ui/layout/stackedPlaces';
import { CardPiece } from './CardPiece';
import { OwnRowContext, OwnRowPlace } from './OwnRowPlace';
import { heightOf, kPinnedHeight, kZoneEnd, type RankedItem, withZoneEnd } from './rankedItems';

interface RankedListProps<Row> {
  /** From the first on. */
  rows: readonly Row[];
  keyOf: (row: Row) => string;
  /** The player's, or the club's. It is always in sight. */
  ownRow: Row | undefined;
  /** Both functions stay the same as long as they draw the same. A row observes what it shows. */
  renderRow: (row: Row) => ReactElement;
  renderPinned: (row: Row, side: 'above' | 'below') => ReactElement;
  /** How many places bring something. They lie on a card of their own, which `ZoneEnd` closes. */
  zone?: number;
  ZoneEnd?: ComponentType;
  /** Below the last row, in points. */
  bottomSpace?: number;
}

/** A board by rank. Its rows are `kRowHeight` high. */
export function RankedList<Row>(props: RankedListProps<Row>) {
  const { keyOf, ownRow, renderRow, rows, zone = 0, ZoneEnd, bottomSpace = 0 } = props;
  const items = useMemo(() => withZoneEnd(rows, ZoneEnd ? zone : 0), [rows, zone, ZoneEnd]);
  const places = useMemo(() => stackedPlaces(items.map(heightOf)), [items]);
  const [place] = useState(() => new OwnRowPlace());
  const row = ownRow && places[items.indexOf(ownRow)];
  useEffect(() => place.update({ row }), [place, row]);
  const list = useMemo(
    () => (
      <FlatList<RankedItem<Row>>
        {...smoothList}
        data={items}
        keyExtractor={item => (item === kZoneEnd ? kZoneEnd : keyOf(item as Row))}
        getItemLayout={(_, index) => ({ ...(places[index] ?? { length: 0, offset: 0 }), index })}
        removeClippedSubviews={false}
        renderItem={({ index, item }) =>
          item === kZoneEnd ? (
            <>{ZoneEnd && <ZoneEnd />}</>
          ) : (
            <CardPiece isFirst={index === 0 || items[index - 1] === kZoneEnd} isLast={index === items.length - 1}>
              {renderRow(item as Row)}
            </CardPiece>
          )
        }
        contentContainerStyle={styles.middle}
        ListFooterComponent={<View style={{ height: 24 + kPinnedHeight + bottomSpace }} />}
        onLayout={({ nativeEvent }) => place.update({ height: nativeEvent.layout.height })}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => place.update({ offset: nativeEvent.contentOffset.y })}
      />
    ),
    [items, places, place, keyOf, renderRow, ZoneEnd, bottomSpace],
  );
  return (
    <View style={styles.list}>
      <OwnRowContext value={place}>{list}</OwnRowContext>
      <Pinned {...props} place={place} />
    </View>
  );
}

function DrawnPinned<Row>({
  ownRow,
  place,
  renderPinned,
}: Pick<RankedListProps<Row>, 'ownRow' | 'renderPinned'> & { place: OwnRowPlace }) {
  return ownRow && place.side ? renderPinned(ownRow, place.side) : null;
}
const Pinned = observer(DrawnPinned) as typeof DrawnPinned;

/** On a tablet there is more room than names and points need. */
export const kListWidth = 560;

const styles = StyleSheet.create({
  list: { flex: 1 },
  middle: { width: '100%', maxWidth: kListWidth, alignSelf: 'center' },
});
