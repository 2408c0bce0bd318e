import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import { DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { useDependency } from '@/ui/hooks/useDependency';
import { FontNames } from '@/ui/theme/tokens';
import '../texts/chatTexts';
import type { ChatListMessage } from '../models/chatRows';
import type { ConversationMessageModel } from '../models/ConversationMessageModel';
import { isMessageType, MessageType } from '../models/MessageType';
import { isStickerPicture } from '../models/stickerPicture';
import { chatColours } from './chatColours';
import { ConversationDateHeader } from './ConversationDateHeader';
import { MessageBubble } from './MessageBubble';
import { MoveMessage } from './MoveMessage';
import { StickerMessage } from './StickerMessage';

interface ChatRowProps {
  row: ChatListMessage;
  /** The oldest of its day. */
  beginsDay: boolean;
  gameId: number;
  hidesLinks: boolean;
}

interface MessageProps extends Omit<ChatRowProps, 'row' | 'beginsDay'> {
  message: ConversationMessageModel;
}

const Message = observer(function Message({ message, gameId, hidesLinks }: MessageProps) {
  const { getUserByPlid, currentUser } = useUsers();
  const folder = useDependency(DomainStoreTypes.Config).getString('StickerBaseImageUrl');
  const isOwn = message.plid === currentUser.vantrel_account_id;
  const { type = MessageType.plaintext } = message.meta ?? {};
  const isUnknown = !isMessageType(type);
  if (isUnknown || !message.text.trim()) {
    const name = getUserByPlid(message.plid)?.displayName ?? '';
    const text = loc(isUnknown ? 'chat_view_not_yet_supported_chat' : 'chat_view_unsupported_chat');
    return <Text style={styles.note}>{sprintf(text, name)}</Text>;
  }
  if (type === MessageType.gameboardSticker && isStickerPicture(message.text, folder)) {
    return <StickerMessage message={message} isOwn={isOwn} gameId={gameId} />;
  }
  return <MessageBubble message={message} isOwn={isOwn} hidesLinks={hidesLinks} />;
});

function useUsers() {
  const userStore = useDependency(DomainStoreTypes.User);
  return { currentUser: userStore.currentUser, getUserByPlid: (id: number) => userStore.getUserByPlid(id) };
}

/** One row of a chat, with its day where that begins. */
export const ChatRow = observer(function ChatRow({ row, beginsDay, ...props }: ChatRowProps) {
  const { currentUser } = useUsers();
  return (
    <View>
      {beginsDay && <ConversationDateHeader date={new Date(row.createdAt)} />}
      {row.move && <MoveMessage move={row.move} isOwn={row.move.user_id === currentUser.id} />}
      {row.message && <Message message={row.message} {...props} />}
    </View>
  );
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
});
