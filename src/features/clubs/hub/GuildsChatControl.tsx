/*
 * Draws the chat page of a club: the rows, the composer and some buttons floating above it. One
 * ClubChatSession for the guild supplies the conversation state and the rows, and the composer
 * gets that same session as its chat. The session begins when the screen gains focus and ends when
 * it loses it. The state then chooses between a loading page, the footer of a new conversation and
 * the list, and all but the loading page sits in a wrapper that makes room for the keyboard.
 */
import { useFocusEffect } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useMemo, useRef, useState } from 'react';
import { type HostInstance, KeyboardAvoidingView, StyleSheet, View } from 'react-native';
import { isAndroid } from '@/core/build/isAndroid';
import { ConversationState } from '@/features/chat';
import { ChatComposer, ChatFooter, ChatMessageList, OpenChatInput } from '@/features/chat/later';
import { setSoftInputMode, SoftInputModes } from '@/ui/animation/SoftInputModes';
import { LoadingPage } from '@/ui/loading/LoadingPage';
import { ClubNeutralColors } from '@/ui/theme/tokens';
import type { GuildModel } from '../models/GuildModel';
import { GuildsDailyPuzzleFab } from '../slots';
import { ClubChatRow } from './chat/ClubChatRow';
import { HubInviteButton } from './chat/HubInviteButton';
import { RequestGameButton } from './chat/RequestGameButton';
import { ClubChatSession, type ClubRow } from './ClubChatSession';

/**
 * Kept outside the component so that the list gets the same function at each render.
 */
const renderRow = (row: ClubRow, older: ClubRow | undefined, newer: ClubRow | undefined) => (
  <ClubChatRow row={row} older={older} newer={newer} />
);

/** What the members of a club write to each other, and who would like to join them. */
export const GuildsChatControl = observer(function GuildsChatControl({ guild }: { guild: GuildModel }) {
  // Another guild object makes another session. The focus effect depends on the session, so the
  // old one is ended before the new one begins.
  const session = useMemo(() => new ClubChatSession(guild), [guild]);
  // useFocusEffect runs again whenever it gets a new function. Without useCallback each render
  // would end the session and begin it anew.
  useFocusEffect(
    useCallback(() => {
      // On Android the window itself shrinks for the keyboard, which is why AboveKeyboard sets no
      // behavior there.
      if (isAndroid()) setSoftInputMode(SoftInputModes.AdjustResize);
      session.begin();
      return () => session.end();
    }, [session]),
  );
  const [isWriting, setWriting] = useState(false);
  const { chatState, rows } = session;
  const hasRows = rows.length > 0;
  // This return has to stay below the hooks, which must run in the same order at each render. The
  // session begins on focus even while the loading page is shown.
  if (chatState === ConversationState.Unavailable) return <LoadingPage />;
  // Rows can exist before the conversation does, and then the list is shown instead of the footer.
  const isNew = chatState === ConversationState.NewConversation && !hasRows;
  return (
    <AboveKeyboard>
      {hasRows && !session.isCoveredByPuzzle && (
        <ChatMessageList rows={rows} renderRow={renderRow} onLoadEarlier={session.onLoadEarlier} />
      )}
      {isNew && <ChatFooter chatState={chatState} hasRows={false} />}
      <OpenChatInput chatState={chatState}>
        {!isWriting && (
          <View style={styles.floats}>
            <GuildsDailyPuzzleFab />
            <View style={styles.gap} />
            <HubInviteButton guild={guild} />
            <RequestGameButton />
          </View>
        )}
        <ChatComposer chat={session} onFocusChange={setWriting} style={styles.composer} />
      </OpenChatInput>
    </AboveKeyboard>
  );
});

/** The keyboard covers home's tabs, too: how much room it takes here depends on where the chat begins. */
function AboveKeyboard({ children }: { children: React.ReactNode }) {
  // The view is marked as not collapsable because Android may otherwise drop it from the native
  // tree, leaving nothing to measure.
  const place = useRef<HostInstance>(null);
  // Distance from the window's top to the chat, measured after layout. KeyboardAvoidingView knows
  // its frame only relative to its parent, so it needs this offset. With the chat starting at 200,
  // 600 high, and the keyboard's top at 500, the padding is 600 - (500 - 200) = 300; with an
  // offset of 0 it would be 100.
  const [top, setTop] = useState(0);
  return (
    <View
      ref={place}
      collapsable={false}
      onLayout={() => place.current?.measureInWindow((_left, y) => setTop(y))}
      style={styles.chat}
    >
      <KeyboardAvoidingView
        behavior={isAndroid() ? undefined : 'padding'}
        keyboardVerticalOffset={top}
        style={styles.chat}
      >
        {children}
      </KeyboardAvoidingView>
    </View>
  );
}

const styles = StyleSheet.create({
  chat: { flex: 1, backgroundColor: ClubNeutralColors.bg },
  /** Presses beside the buttons reach the rows. */
  floats: {
    flexDirection: 'row',
    gap: 9,
    paddingHorizontal: 12,
    paddingTop: 4,
    paddingBottom: 10,
    pointerEvents: 'box-none',
  },
  gap: { flex: 1, pointerEvents: 'none' },
  /** The button that sends stands clear of the raised tab. */
  composer: { minHeight: 80, alignItems: 'flex-start', paddingTop: 7 },
});
