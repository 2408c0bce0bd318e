import { observer } from 'mobx-react-lite';
import { StyleSheet, Text } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { AccentColors, FontNames, Fonts } from '@/ui/theme/tokens';
import '../texts/chatTexts';
import type { ConversationMessageModel } from '../models/ConversationMessageModel';
import { isMessageType, MessageType } from '../models/MessageType';
import { isStickerPicture } from '../models/stickerPicture';
import { chatColours } from './chatColours';
import { MessageBubble } from './MessageBubble';
import { StickerMessage } from './StickerMessage';

interface ChatMessageProps {
  message: ConversationMessageModel;
  isOwn: boolean;
  /** Beside which the players chat. */
  gameId?: number;
  hidesLinks?: boolean;
  /** Below what the others write, where the ground is no paper. */
  partnerBack?: string;
}

/** What somebody has written, as its type wants it. */
export const ChatMessage = observer(function ChatMessage({
  message,
  isOwn,
  gameId,
  hidesLinks = false,
  partnerBack,
}: ChatMessageProps) {
  const userStore = DependencyContainer.get(DomainStoreTypes.User);
  const folder = DependencyContainer.get(DomainStoreTypes.Config).getString('StickerBaseImageUrl');
  const { type = MessageType.plaintext } = message.meta ?? {};
  const isUnknown = !isMessageType(type);
  if (isUnknown || !message.text.trim()) {
    const name = userStore.getUserByPlid(message.plid)?.displayName ?? '';
    const text = loc(isUnknown ? 'chat_view_not_yet_supported_chat' : 'chat_view_unsupported_chat');
    return <Text style={styles.note}>{sprintf(text, name)}</Text>;
  }
  const isSticker = type === MessageType.gameboardSticker && isStickerPicture(message.text, folder);
  return (
    <>
      {isSticker ? (
        <StickerMessage message={message} isOwn={isOwn} gameId={gameId} />
      ) : (
        <MessageBubble message={message} isOwn={isOwn} hidesLinks={hidesLinks} partnerBack={partnerBack} />
      )}
      <NotSent message={message} />
    </>
  );
});

/** Below a message that the server has refused for good. */
export const NotSent = observer(function NotSent({ message }: Pick<ChatMessageProps, 'message'>) {
  return message.isRefused && <Text style={styles.notSent}>{loc('chat_view_not_sent')}</Text>;
});

const styles = StyleSheet.create({
  note: {
    marginTop: 9,
    textAlign: 'center',
    fontFamily: FontNames.museo300,
    fontSize: 14,
    lineHeight: 19,
    color: chatColours.note,
  },
  notSent: { ...Fonts.label6, alignSelf: 'flex-end', marginTop: 5, color: AccentColors.scarlet },
});
