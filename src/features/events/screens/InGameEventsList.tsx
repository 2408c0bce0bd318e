import { observer } from 'mobx-react-lite';
import { useMemo, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { CarouselCellLayout } from '@/features/games-list';
import { ErrorBoundary } from '@/ui/errors/ErrorBoundary';
import { spacing } from '@/ui/theme/tokens';
import { EventPlaceOnTab } from '../cells/eventPlace';
import type { InGameEventsSection } from '../models/InGameEventsSection';
import { eventsOnTab } from '../slots';

const viewabilityConfig = { itemVisiblePercentThreshold: 90 };

/** One cell for each event, drawn by its feature. */
export const InGameEventsList = observer(function InGameEventsList({
  sections,
}: {
  sections: readonly InGameEventsSection[];
}) {
  const { onViewableItemsChanged } = DependencyContainer.get(ScreenStoreTypes.InGameEvents);
  const [watch] = useState(
    () =>
      ({ viewableItems }: { viewableItems: { item: InGameEventsSection }[] }) =>
        onViewableItemsChanged(viewableItems.map(({ item }) => item.identifier)),
  );
  const isFirst = (event: InGameEventsSection, index: number) => sections.findIndex(isOfKind(event)) === index;
  return (
    <FlatList
      data={sections}
      keyExtractor={({ identifier }) => identifier}
      renderItem={({ item, index }) => <EventOnTab event={item} index={index} isFirstOfKind={isFirst(item, index)} />}
      ItemSeparatorComponent={Gap}
      viewabilityConfig={viewabilityConfig}
      onViewableItemsChanged={watch}
      contentContainerStyle={styles.list}
    />
  );
});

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
      <ErrorBoundary name={`InGameEvents-${section}`}>
        <Cell
          section={section}
          entryId={entryId}
          index={index}
          layout={CarouselCellLayout.EventsTab}
          getOnClickTaxonomy={getOnClickTaxonomy}
        />
      </ErrorBoundary>
    </EventPlaceOnTab>
  );
});

const styles = StyleSheet.create({
  list: { padding: spacing.listSide, paddingBottom: 32 },
  gap: { height: 12 },
});
