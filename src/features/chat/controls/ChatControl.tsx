import { useFocusEffect } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import type { ChatListMessage } from '../models/chatRows';
import { ConversationState } from '../models/ConversationState';
import { StickersButton } from '../slots';
import { type ChatSession, isGateEnabled } from '../stores/ChatSession';
import { ChatComposer } from './ChatComposer';
import { ChatFooter } from './ChatFooter';
import { ChatMessage } from './ChatMessage';
import { ChatMessageList } from './ChatMessageList';
import { OpenChatInput, ConversationRematchButton, ConversationUnmuteFooterButton } from './ConversationFooters';
import { ConversationUserCard } from './ConversationUserCard';
import { MoveMessage } from './MoveMessage';
import { openPlayerSafety } from './openSettings';
import { TypingIndicator } from './TypingIndicator';

/** Where the player writes, or what there is instead. */
const ChatInput = observer(function ChatInput({ session }: { session: ChatSession }) {
  const { stickerMessagesEnabled } = DependencyContainer.get(ScreenStoreTypes.Chat);
  const { chatState, game, user } = session;
  if (chatState === ConversationState.Rematch) return <ConversationRematchButton game={game} />;
  if (chatState === ConversationState.Muted) return <ConversationUnmuteFooterButton user={user} />;
  return (
    <OpenChatInput chatState={chatState}>
      <ChatComposer chat={session}>
        {stickerMessagesEnabled && (
          <StickersButton
            onSelect={(image, type) => session.onSendMessage(image, type)}
            gameId={game.id}
            score={game.lastMoveScore}
          />
        )}
      </ChatComposer>
    </OpenChatInput>
  );
});

interface RowProps {
  row: ChatListMessage;
  gameId: number;
  hidesLinks: boolean;
}

const Row = observer(function Row({ row: { message, move }, ...props }: RowProps) {
  const { currentUser } = DependencyContainer.get(DomainStoreTypes.User);
  return (
    <>
      {move && <MoveMessage move={move} isOwn={move.user_id === currentUser.id} />}
      {message && <ChatMessage message={message} isOwn={message.plid === currentUser.vantrel_account_id} {...props} />}
    </>
  );
});

const Typing = observer(function Typing({ session }: { session: ChatSession }) {
  return session.isOpponentTyping && !session.shouldHideMessages && <TypingIndicator name={session.user.displayName} />;
});

interface ChatControlProps {
  session: ChatSession;
  /** The player has not accepted the other one yet: a choice lies over the input. */
  showChatAcceptGateOverlay: boolean;
}

/** The chat between the player and their opponent in a game. */
export const ChatControl = observer(function ChatControl({ session, showChatAcceptGateOverlay }: ChatControlProps) {
  useFocusEffect(
    useCallback(() => {
      session.begin();
      return () => session.end();
    }, [session]),
  );
  const { chatListMessages: rows, chatState, game, user } = session;
  const hasRows = rows.length > 0;
  return (
    <View style={styles.chat}>
      {hasRows && (
        <ChatMessageList
          rows={rows}
          renderRow={row => <Row row={row} gameId={game.id} hidesLinks={showChatAcceptGateOverlay} />}
          onLoadEarlier={session.onLoadEarlier}
          hidesLinks={showChatAcceptGateOverlay}
        >
          <Typing session={session} />
        </ChatMessageList>
      )}
      <ChatFooter
        chatState={chatState}
        hasRows={hasRows}
        introduction={isGateEnabled() && <ConversationUserCard user={user} />}
        onMutedPress={openPlayerSafety(user)}
      />
      {!hasRows && <View style={styles.rest} />}
      {!showChatAcceptGateOverlay && <ChatInput session={session} />}
    </View>
  );
});

const styles = StyleSheet.create({
  chat: { flex: 1 },
  /** Keeps the input at the bottom where nothing else fills the room. */
  rest: { flexGrow: 0.0001 },
});
