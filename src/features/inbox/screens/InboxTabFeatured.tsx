import { observer } from 'mobx-react-lite';
import { FlatList, StyleSheet } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { kWeekInMillis } from '@/core/time/TimeConstants';
import type { CarouselSection } from '@/features/games-list';
import { BottomSafeAreaSpacerView } from '@/ui/layout/BottomSafeAreaSpacerView';
import { InboxTaxonomy } from '../InboxTaxonomy';
import { TabbedInboxScreenTab } from '../models/inboxNames';
import { InboxFeaturedCell } from './InboxFeaturedCell';
import { NothingInInbox } from './NothingInInbox';
import { useSeenEntries } from './useSeenEntries';

const kWordOfTheDay = 'WOTD';
/** Practically for ever: it says the same every day. */
const kWeeksWithoutMark = 10_000;

/** What runs at present, as the carousel on home shows it. */
export const InboxTabFeatured = observer(function InboxTabFeatured() {
  const store = DependencyContainer.get(ScreenStoreTypes.Inbox);
  const { featuredSectionsToRender: sections } = store;
  const note = useSeenEntries<CarouselSection>({
    idOf: section => store.idForFeaturedSection(section),
    onView: section => {
      const id = store.idForFeaturedSection(section);
      const position = store.getFeaturedSectionTaxonomy(section);
      InboxTaxonomy.trackMessageViewed(TabbedInboxScreenTab.Featured, id, 0, position);
    },
    markAsSeen: id =>
      store.markMessageAsSeen(id, id === kWordOfTheDay ? Date.now() + kWeeksWithoutMark * kWeekInMillis : undefined),
  });
  if (sections.length === 0) return <NothingInInbox />;
  return (
    <FlatList
      data={sections}
      keyExtractor={({ key }) => key}
      renderItem={({ item, index }) => <InboxFeaturedCell sectionData={item} index={index} />}
      onViewableItemsChanged={note}
      removeClippedSubviews={false}
      showsVerticalScrollIndicator={false}
      ListFooterComponent={BottomSafeAreaSpacerView}
      contentContainerStyle={styles.list}
    />
  );
});

const styles = StyleSheet.create({ list: { gap: 14, paddingVertical: 12 } });
