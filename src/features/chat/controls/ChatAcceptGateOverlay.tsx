import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { Fonts, NeutralColors } from '@/ui/theme/tokens';
import '../texts/chatTexts';
import { AcceptButtons } from './AcceptButtons';
import { chatColours } from './chatColours';
import type { ChatSession } from '../stores/ChatSession';

/** In place of the input, below the messages of somebody new: whether the player wants more of them. */
export const ChatAcceptGateOverlay = observer(function ChatAcceptGateOverlay({ session }: { session: ChatSession }) {
  const { conversation, game, user } = session;
  return (
    conversation && (
      <View style={styles.gate}>
        <Text style={styles.text}>{sprintf(loc('chat_view_optin_content'), user.displayName)}</Text>
        <AcceptButtons user={user} game={game} conversationId={conversation.convId} />
      </View>
    )
  );
});

const styles = StyleSheet.create({
  gate: {
    gap: 14,
    padding: 16,
    borderTopWidth: 1,
    borderTopColor: chatColours.barEdge,
    backgroundColor: chatColours.bar,
  },
  text: { ...Fonts.label2, textAlign: 'center', color: NeutralColors.quillInk },
});
