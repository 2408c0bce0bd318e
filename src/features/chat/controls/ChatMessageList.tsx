import { observer } from 'mobx-react-lite';
import { useNavigation } from '@react-navigation/native';
import { type ReactElement, type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { DateUtils } from '@/core/time/DateUtils';
import { smoothList } from '@/ui/layout/smoothList';
import { announce } from '@/ui/platform/announce';
import type { ChatListItem } from '../models/chatRows';
import { MessageType } from '../models/MessageType';
import { spokenMessage } from '../models/spokenMessage';
import { hasLinks } from '../models/textParts';
import { ConversationDateHeader } from './ConversationDateHeader';

interface ChatMessageListProps<Row extends ChatListItem> {
  /** Newest first. */
  rows: readonly Row[];
  renderRow: (row: Row, older: Row | undefined, newer: Row | undefined) => ReactNode;
  /** The player has come to the oldest row. */
  onLoadEarlier: () => unknown;
  /** The other one has not been accepted yet. */
  hidesLinks?: boolean;
  /** Stands below the newest row. */
  children?: ReactElement;
}

const keyOf = ({ _id }: ChatListItem): string => _id;
const dayOf = (row: ChatListItem | undefined) => row && new Date(row.createdAt);
const beginsDay = (row: ChatListItem, older: ChatListItem | undefined) =>
  !DateUtils.sameCalendarDay(dayOf(row), dayOf(older));

/** What clubs add shows more than a text. */
const kWritten: readonly unknown[] = [undefined, MessageType.plaintext, MessageType.gameboardSticker];

/** What others write while the player looks on is said at once. */
function useArrivals(newest: ChatListItem | undefined, hidesLinks: boolean): void {
  const navigation = useNavigation();
  const last = useRef(newest?._id);
  const announceNew = useEffectEvent(() => {
    const message = newest?._id === last.current ? undefined : newest?.message;
    last.current = newest?._id;
    const ownId = DependencyContainer.get(DomainStoreTypes.User).currentUser.vantrel_account_id;
    const isWritten = kWritten.includes(message?.meta?.type);
    if (!message || !isWritten || message.plid === ownId || !navigation.isFocused()) return;
    if (!hidesLinks || !hasLinks(message.text)) announce(spokenMessage(message));
  });
  useEffect(() => announceNew(), [newest?._id]);
}

/** The rows from the newest at the bottom upwards. What comes at either end moves nothing that the player reads. */
export const ChatMessageList = observer(function ChatMessageList<Row extends ChatListItem>({
  rows,
  renderRow,
  onLoadEarlier,
  hidesLinks = false,
  children,
}: ChatMessageListProps<Row>) {
  useArrivals(rows[0], hidesLinks);
  return (
    <FlatList
      {...smoothList}
      inverted
      data={rows}
      keyExtractor={keyOf}
      renderItem={({ item, index }) => (
        <View>
          {beginsDay(item, rows[index + 1]) && <ConversationDateHeader date={new Date(item.createdAt)} />}
          {renderRow(item, rows[index + 1], rows[index - 1])}
        </View>
      )}
      ListHeaderComponent={children}
      onEndReached={() => void onLoadEarlier()}
      onEndReachedThreshold={0.01}
      maintainVisibleContentPosition={{ minIndexForVisible: 0, autoscrollToTopThreshold: 40 }}
      keyboardShouldPersistTaps="never"
      keyboardDismissMode="interactive"
      style={styles.list}
      contentContainerStyle={styles.rows}
    />
  );
});

const styles = StyleSheet.create({
  list: { flex: 1 },
  /** Upside down: few rows stand at the top, and the padding below them comes first. */
  rows: { flexGrow: 1, justifyContent: 'flex-end', paddingHorizontal: 12, paddingTop: 12, paddingBottom: 6 },
});
