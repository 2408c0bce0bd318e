import { observer } from 'mobx-react-lite';
import type { ReactElement, ReactNode } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { DateUtils } from '@/core/time/DateUtils';
import { smoothList } from '@/ui/layout/smoothList';
import type { ChatListItem } from '../models/chatRows';
import { ConversationDateHeader } from './ConversationDateHeader';

interface ChatMessageListProps<Row extends ChatListItem> {
  /** Newest first. */
  rows: readonly Row[];
  renderRow: (row: Row, older: Row | undefined, newer: Row | undefined) => ReactNode;
  /** The player has come to the oldest row. */
  onLoadEarlier: () => unknown;
  /** Stands below the newest row. */
  children?: ReactElement;
}

const keyOf = ({ _id }: ChatListItem): string => _id;
const dayOf = (row: ChatListItem | undefined) => row && new Date(row.createdAt);
const beginsDay = (row: ChatListItem, older: ChatListItem | undefined) =>
  !DateUtils.sameCalendarDay(dayOf(row), dayOf(older));

/** The rows from the newest at the bottom upwards. What comes at either end moves nothing that the player reads. */
export const ChatMessageList = observer(function ChatMessageList<Row extends ChatListItem>({
  rows,
  renderRow,
  onLoadEarlier,
  children,
}: ChatMessageListProps<Row>) {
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
