import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import '../texts/chatTexts';
import type { ConversationMessageModel } from '../models/ConversationMessageModel';
import { spokenMessage } from '../models/spokenMessage';
import { hasLinks } from '../models/textParts';
import { chatColours } from './chatColours';
import { MessageText } from './MessageText';

interface MessageBubbleProps {
  message: ConversationMessageModel;
  isOwn: boolean;
  /** The other one has not been accepted yet: their links stay hidden. */
  hidesLinks: boolean;
  partnerBack?: string | undefined;
}

/** A message in words. Until the server has it, it is paler. */
export const MessageBubble = observer(function MessageBubble({
  message,
  isOwn,
  hidesLinks,
  partnerBack = chatColours.partner.back,
}: MessageBubbleProps) {
  const isHidden = hidesLinks && !isOwn && hasLinks(message.text);
  const hidden = loc('chat_view_hidden_link_notif');
  const isWaiting = message.messageID === undefined;
  return (
    <View
      style={[
        styles.bubble,
        isOwn ? styles.own : [styles.partner, { boxShadow: `0 2px 0 ${partnerBack}` }],
        isWaiting && styles.waiting,
        isHidden && styles.locked,
      ]}
    >
      {isHidden ? (
        <>
          <Image source={Images.icon_white_lock} />
          <Text aria-label={spokenMessage(message, hidden)} style={[styles.text, styles.ownText]}>
            {hidden}
          </Text>
        </>
      ) : (
        <MessageText
          text={message.text}
          label={spokenMessage(message)}
          style={[styles.text, isOwn && styles.ownText]}
        />
      )}
    </View>
  );
});

const kTail = 5;

const styles = StyleSheet.create({
  bubble: { maxWidth: 268, marginTop: 9, paddingHorizontal: 14, paddingTop: 9, paddingBottom: 10, borderRadius: 18 },
  own: {
    alignSelf: 'flex-end',
    borderBottomRightRadius: kTail,
    backgroundColor: chatColours.own.face,
    boxShadow: `0 2px 0 ${chatColours.own.back}`,
  },
  partner: {
    alignSelf: 'flex-start',
    borderBottomLeftRadius: kTail,
    backgroundColor: chatColours.partner.face,
  },
  waiting: { opacity: 0.6 },
  locked: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    backgroundColor: chatColours.typing,
    boxShadow: 'none',
  },
  text: {
    flexShrink: 1,
    fontFamily: FontNames.museo300,
    fontSize: 17,
    lineHeight: 22,
    color: chatColours.partner.text,
  },
  ownText: { color: NeutralColors.white },
});
