import { observer } from 'mobx-react-lite';
import { FlatList, StyleSheet } from 'react-native';
import { DateUtils } from '@/core/time/DateUtils';
import { smoothList } from '@/ui/layout/smoothList';
import type { ChatListMessage } from '../models/chatRows';
import type { ChatSession } from '../stores/ChatSession';
import { ChatRow } from './ChatRow';
import { TypingIndicator } from './TypingIndicator';

interface ChatMessageListProps {
  session: ChatSession;
  hidesLinks: boolean;
}

const keyOf = ({ _id }: ChatListMessage): string => _id;
const dayOf = (row: ChatListMessage | undefined) => row && new Date(row.createdAt);

const Typing = observer(function Typing({ session }: { session: ChatSession }) {
  return session.isOpponentTyping && !session.shouldHideMessages && <TypingIndicator />;
});

/** The rows from the newest at the bottom upwards. What comes at either end moves nothing that the player reads. */
export const ChatMessageList = observer(function ChatMessageList({ session, hidesLinks }: ChatMessageListProps) {
  const rows = session.chatListMessages;
  return (
    <FlatList
      {...smoothList}
      inverted
      data={rows}
      keyExtractor={keyOf}
      renderItem={({ item, index }) => (
        <ChatRow
          row={item}
          beginsDay={!DateUtils.sameCalendarDay(dayOf(item), dayOf(rows[index + 1]))}
          gameId={session.game.id}
          hidesLinks={hidesLinks}
        />
      )}
      ListHeaderComponent={<Typing session={session} />}
      onEndReached={() => void session.onLoadEarlier()}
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
