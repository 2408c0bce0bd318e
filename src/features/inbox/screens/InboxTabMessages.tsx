import { reaction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { FlatList, LayoutAnimation, StyleSheet } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { AnimationUtils } from '@/ui/animation/AnimationUtils';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { BottomSafeAreaSpacerView } from '@/ui/layout/BottomSafeAreaSpacerView';
import { smoothList } from '@/ui/layout/smoothList';
import { motion, spacing } from '@/ui/theme/tokens';
import { InboxTaxonomy } from '../InboxTaxonomy';
import type { InboxMessageModel } from '../models/InboxMessageModel';
import { TabbedInboxScreenTab } from '../models/inboxNames';
import { InboxMessagesCell } from './InboxMessagesCell';
import { NothingInInbox } from './NothingInInbox';
import { useSeenEntries } from './useSeenEntries';

const slide = LayoutAnimation.create(
  motion.reorder.duration,
  LayoutAnimation.Types.easeInEaseOut,
  LayoutAnimation.Properties.opacity,
);

/** The player's messages, the newest first. */
export const InboxTabMessages = observer(function InboxTabMessages() {
  const store = DependencyContainer.get(ScreenStoreTypes.Inbox);
  const { sortedMessages } = store;
  const note = useSeenEntries<InboxMessageModel>({
    idOf: ({ id }) => id,
    onView: message => {
      const { convMsgId, id } = message;
      const position = store.getMessagesSectionTaxonomy(message);
      InboxTaxonomy.trackMessageViewed(TabbedInboxScreenTab.Messages, id, convMsgId, position);
    },
    markAsSeen: id => store.markMessageAsSeen(id),
  });
  // Prepared before the list is drawn with the change.
  useEffect(
    () =>
      reaction(
        () => store.sortedMessages.length,
        () => !isMotionReduced() && AnimationUtils.configureNextLayoutAnimation(slide),
      ),
    [store],
  );
  if (sortedMessages.length === 0) return <NothingInInbox />;
  return (
    <FlatList
      {...smoothList}
      data={sortedMessages}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => <InboxMessagesCell message={item} />}
      onViewableItemsChanged={note}
      removeClippedSubviews={false}
      showsVerticalScrollIndicator={false}
      ListFooterComponent={BottomSafeAreaSpacerView}
      contentContainerStyle={styles.list}
    />
  );
});

const styles = StyleSheet.create({ list: { gap: 10, padding: spacing.listSide } });
