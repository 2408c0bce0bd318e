import { useFocusEffect } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { ConversationState } from '../models/ConversationState';
import type { ChatSession } from '../stores/ChatSession';
import { ChatComposer } from './ChatComposer';
import { ChatFooter } from './ChatFooter';
import { ChatMessageList } from './ChatMessageList';
import {
  ConversationDisabledChatFooter,
  ConversationRematchButton,
  ConversationRestrictedFooterButton,
  ConversationUnavailable,
  ConversationUnmuteFooterButton,
} from './ConversationFooters';

/** Where the player writes, or what there is instead. */
const ChatInput = observer(function ChatInput({ session }: { session: ChatSession }) {
  switch (session.chatState) {
    case ConversationState.Rematch:
      return <ConversationRematchButton game={session.game} />;
    case ConversationState.Unavailable:
      return <ConversationUnavailable />;
    case ConversationState.Muted:
      return <ConversationUnmuteFooterButton user={session.user} />;
    case ConversationState.Disabled:
      return <ConversationDisabledChatFooter />;
    case ConversationState.Restricted:
      return <ConversationRestrictedFooterButton />;
    default:
      return <ChatComposer session={session} />;
  }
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
  const hasRows = session.chatListMessages.length > 0;
  return (
    <View style={styles.chat}>
      {hasRows && <ChatMessageList session={session} hidesLinks={showChatAcceptGateOverlay} />}
      <ChatFooter session={session} />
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
