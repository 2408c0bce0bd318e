import { observer } from 'mobx-react-lite';
import { useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextInput, type ViewStyle } from 'react-native';
import { loc } from '@/core/text/loc';
import { Fonts, NeutralColors } from '@/ui/theme/tokens';
import '../texts/chatTexts';
import type { ConversationModel } from '../models/ConversationModel';
import { AutoExpandingTextInput, isUncontrolled } from './AutoExpandingTextInput';
import { chatColours } from './chatColours';
import { ConversationSendButton } from './ConversationSendButton';

const kMostCharacters = 500;
const kMaxHeight = 120;

interface ChatComposerProps {
  chat: {
    readonly conversation: ConversationModel | undefined;
    onInputTextChanged(text: string): void;
    onSendMessage(text: string): void;
  };
  /** Stands left of the text field. */
  children?: ReactNode;
  /** The player has come to write, or has done so. */
  onFocusChange?: (isFocused: boolean) => void;
  style?: StyleProp<ViewStyle>;
}

/** Where the player writes. A key press draws nothing else. */
export const ChatComposer = observer(function ChatComposer({
  chat,
  children,
  onFocusChange,
  style,
}: ChatComposerProps) {
  const [text, setText] = useState(chat.conversation?.draft ?? '');
  const input = useRef<React.ComponentRef<typeof TextInput>>(null);
  /** What a second press finds before anything is drawn anew. */
  const latest = useRef(text);
  const show = (next: string) => {
    latest.current = next;
    setText(next);
  };
  const change = (next: string) => {
    show(next);
    chat.onInputTextChanged(next);
  };
  const send = () => {
    chat.onSendMessage(latest.current);
    if (!latest.current.trim()) return;
    if (isUncontrolled()) input.current?.clear();
    show('');
    if (chat.conversation) chat.conversation.draft = '';
  };
  return (
    <View style={[styles.bar, style]}>
      {children}
      <View style={styles.field}>
        <AutoExpandingTextInput
          ref={input}
          value={text}
          placeholder={loc('chat_view_message_hint')}
          maxLength={kMostCharacters}
          maxHeight={kMaxHeight}
          underlineColorAndroid="transparent"
          onFocus={() => onFocusChange?.(true)}
          onBlur={() => onFocusChange?.(false)}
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
