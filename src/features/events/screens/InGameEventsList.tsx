import { observer } from 'mobx-react-lite';
import { useMemo, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { CarouselCellLayout } from '@/features/games-list';
import { spacing } from '@/ui/theme/tokens';
import { EventPlaceOnTab } from '../cells/eventPlace';
import type { InGameEventsSection } from '../models/InGameEventsSection';
import { kFlashEvents } from '../flash/kFlashEvents';
import { eventsOnTab } from '../slots';

const viewabilityConfig = { itemVisiblePercentThreshold: 90 };

/** One cell for each event, drawn by its feature. */
export const InGameEventsList = observer(function InGameEventsList({
  sections,
  topRoom,
}: {
  sections: readonly InGameEventsSection[];
  /** In points, for what lies over the list. */
  topRoom: number;
}) {
  const { onViewableItemsChanged } = DependencyContainer.get(ScreenStoreTypes.InGameEvents);
  const { hasWideHome } = DependencyContainer.get(ScreenStoreTypes.Tablet);
  const [watch] = useState(
    () =>
      ({ viewableItems }: { viewableItems: { item: Row }[] }) =>
        onViewableItemsChanged(viewableItems.flatMap(({ item }) => item.map(({ identifier }) => identifier))),
  );
  const isFirst = (event: InGameEventsSection, index: number) => sections.findIndex(isOfKind(event)) === index;
  return (
    <FlatList
      key={String(hasWideHome)}
      data={hasWideHome ? inPairs(sections) : sections.map(event => [event])}
      keyExtractor={([event]) => event!.identifier}
      renderItem={({ item }) => (
        <View style={styles.row}>
          {item.map(event => {
            const index = sections.indexOf(event);
            return (
              <View key={event.identifier} style={styles.place}>
                <EventOnTab event={event} index={index} isFirstOfKind={isFirst(event, index)} />
              </View>
            );
          })}
          {hasWideHome && item.length < kInRow && item[0] !== sections.find(isLarge) && <View style={styles.place} />}
        </View>
      )}
      ListHeaderComponent={<View style={{ height: topRoom }} />}
      ItemSeparatorComponent={Gap}
      viewabilityConfig={viewabilityConfig}
      onViewableItemsChanged={watch}
      contentContainerStyle={styles.list}
    />
  );
});

type Row = readonly InGameEventsSection[];

const kInRow = 2;

/** Flash events call: the first one is as wide as the page. */
const isLarge = ({ carouselSectionData }: InGameEventsSection): boolean => carouselSectionData.section === kFlashEvents;

/** On a wide screen the large event stands above all others, two of which share a row. */
function inPairs(sections: readonly InGameEventsSection[]): readonly Row[] {
  const large = sections.find(isLarge);
  const others = sections.filter(event => event !== large);
  const pairs = others.flatMap((_, index) => (index % kInRow === 0 ? [others.slice(index, index + kInRow)] : []));
  return large ? [[large], ...pairs] : pairs;
}

const isOfKind =
  ({ carouselSectionData }: InGameEventsSection) =>
  (other: InGameEventsSection): boolean =>
    other.carouselSectionData.section === carouselSectionData.section;

const Gap = () => <View style={styles.gap} />;

interface EventOnTabProps {
  event: InGameEventsSection;
  index: number;
  isFirstOfKind: boolean;
}

const EventOnTab = observer(function EventOnTab({ event, index, isFirstOfKind }: EventOnTabProps) {
  const { getOnClickTaxonomy } = DependencyContainer.get(ScreenStoreTypes.InGameEvents);
  const { section, entryId } = event.carouselSectionData;
  const Cell = eventsOnTab.all().find(kind => kind.section === section)?.Cell;
  const { status } = event;
  const place = useMemo(() => ({ status, isFirstOfKind }), [status, isFirstOfKind]);
  if (!Cell) return null;
  return (
    <EventPlaceOnTab value={place}>
      <Cell
        section={section}
        entryId={entryId}
        index={index}
        layout={CarouselCellLayout.EventsTab}
        getOnClickTaxonomy={getOnClickTaxonomy}
      />
    </EventPlaceOnTab>
  );
});

const styles = StyleSheet.create({
  list: { padding: spacing.listSide, paddingBottom: 32 },
  gap: { height: 12 },
  row: { flexDirection: 'row', gap: 12 },
  place: { flex: 1 },
});
