import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { StyleSheet, View, type TextInput } from 'react-native';
import { ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { useDependency } from '@/ui/hooks/useDependency';
import { Fonts, NeutralColors } from '@/ui/theme/tokens';
import '../texts/chatTexts';
import { StickersButton } from '../slots';
import type { ChatSession } from '../stores/ChatSession';
import { AutoExpandingTextInput, isUncontrolled } from './AutoExpandingTextInput';
import { chatColours } from './chatColours';
import { ConversationSendButton } from './ConversationSendButton';

const kMostCharacters = 500;
const kMaxHeight = 120;

/** Where the player writes. A key press draws nothing else. */
export const ChatComposer = observer(function ChatComposer({ session }: { session: ChatSession }) {
  const { stickerMessagesEnabled } = useDependency(ScreenStoreTypes.Chat);
  const [text, setText] = useState(session.conversation?.draft ?? '');
  const input = useRef<React.ComponentRef<typeof TextInput>>(null);
  /** What a second press finds before anything is drawn anew. */
  const latest = useRef(text);
  const show = (next: string) => {
    latest.current = next;
    setText(next);
  };
  const change = (next: string) => {
    show(next);
    session.onInputTextChanged(next);
  };
  const send = () => {
    session.onSendMessage(latest.current);
    if (!latest.current.trim()) return;
    if (isUncontrolled()) input.current?.clear();
    show('');
    if (session.conversation) session.conversation.draft = '';
  };
  return (
    <View style={styles.bar}>
      {stickerMessagesEnabled && (
        <StickersButton
          onSelect={(image, type) => session.onSendMessage(image, type)}
          gameId={session.game.id}
          score={session.game.lastMoveScore}
        />
      )}
      <View style={styles.field}>
        <AutoExpandingTextInput
          ref={input}
          value={text}
          placeholder={loc('chat_view_message_hint')}
          maxLength={kMostCharacters}
          maxHeight={kMaxHeight}
          underlineColorAndroid="transparent"
          onTextChanged={change}
          style={styles.input}
        />
      </View>
      <ConversationSendButton enabled={text.trim() !== ''} onPress={send} />
    </View>
  );
});

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: 9,
    paddingHorizontal: 12,
    paddingTop: 9,
    paddingBottom: 12,
    borderTopWidth: 1,
    borderTopColor: chatColours.barEdge,
    backgroundColor: chatColours.bar,
  },
  field: {
    flex: 1,
    borderWidth: 1.5,
    borderColor: chatColours.field,
    borderRadius: 21,
    backgroundColor: NeutralColors.white,
    overflow: 'hidden',
  },
  input: {
    paddingHorizontal: 15,
    paddingTop: 9,
    paddingBottom: 8,
    fontFamily: Fonts.label2.fontFamily,
    fontSize: 17,
    lineHeight: 22,
    color: NeutralColors.quillInk,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});
