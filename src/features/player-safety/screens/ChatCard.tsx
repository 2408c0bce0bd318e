/*
 * Shows how many messages the conversation with one player holds and offers to delete them all. On
 * mounting, the card asks the conversation store for the latest messages; as an observer it then
 * draws the count again whenever the store changes. Deleting goes through a dialog, and only its
 * confirming button reaches the store. Conversation and permission to chat both come from the
 * helpers in `canChatWith`, so the card keeps no state of its own.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import type { UserModel } from '@/features/players';
import { StandardSecondaryButton } from '@/ui/buttons/StandardSecondaryButton';
import { ButtonType } from '@/ui/dialog/standard/DialogButtonSection';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, semantic } from '@/ui/theme/tokens';
import { PlayerSafetyTaxonomy } from '../PlayerSafetyTaxonomy';
import '../texts/safetyTexts';
import { canChatWith, conversationWith } from './canChatWith';
import { SafetyCard } from './SafetyCard';

interface AboutUser {
  readonly user: UserModel;
}

/**
 * Tracks the request at once and the confirmation separately, so the two can be told apart.
 * Deleting hangs on the secondary button; the main button is the one that cancels, and has no
 * handler here.
 */
function askToDelete(user: UserModel): void {
  PlayerSafetyTaxonomy.trackPlayerSafetyDeleteAllMessages(user.vantrel_account_id);
  const deleteAll = () => {
    PlayerSafetyTaxonomy.trackPlayerSafetyDeleteAllMessagesConfirm(user.vantrel_account_id);
    // Looked up on confirming rather than on asking, so the deletion works on what the store holds
    // by then. Without a conversation there is nothing to delete, though the confirmation has been
    // tracked.
    const conversation = conversationWith(user);
    if (conversation) DependencyContainer.get(DomainStoreTypes.Conversation).deleteMessages(conversation);
  };
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
    <StandardDialog
      title={loc('player_safety_delete_all_messages_title')}
      message={loc('player_safety_delete_all_messages_subtitle')}
      buttonText={loc('player_safety_delete_all_messages_cancel')}
      secondaryButtonText={loc('player_safety_delete_all_messages_confirm')}
      secondaryButtonType={ButtonType.Stroke}
      onPressSecondary={deleteAll}
    />
  ));
}

/** How much the two have written, and the way to be rid of it. Nothing where they cannot chat. */
export const ChatCard = observer(function ChatCard({ user }: AboutUser) {
  // Stands before the early return below because hooks must run in the same order at each render.
  // The messages are therefore asked for even where the card draws nothing. A conversation that
  // first appears after mounting is not fetched from here.
  useMountEffect(() => {
    const conversation = conversationWith(user);
    const conversationStore = DependencyContainer.get(DomainStoreTypes.Conversation);
    if (conversation) void conversationStore.fetchLatestMessages(conversation.convId, conversation.highestMessageID);
  });
  if (!canChatWith(user)) return null;
  // Counts the messages the store holds now, so the number can grow once the fetch is answered.
  // Without a conversation it is 0, and at 0 the delete button is disabled.
  const count = conversationWith(user)?.conversationMessages.length ?? 0;
  return (
    <SafetyCard>
      <View style={styles.row}>
        <View style={styles.texts}>
          <FittingText role="heading" numberOfLines={2} style={styles.title}>
            {sprintf(loc('player_safety_more_actions'), user.displayName)}
          </FittingText>
          <FittingText numberOfLines={1} style={styles.count}>
            {sprintf(loc('player_safety_message_count', { count }), count)}
          </FittingText>
        </View>
        <StandardSecondaryButton
          buttonSize="medium"
          buttonTheme="merlot"
          disabled={count === 0}
          onPress={() => askToDelete(user)}
        >
          {loc('player_safety_delete_all')}
        </StandardSecondaryButton>
      </View>
    </SafetyCard>
  );
});

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 76,
    paddingVertical: 8,
    paddingLeft: 16,
    paddingRight: 14,
  },
  texts: { flex: 1 },
  title: { fontFamily: FontNames.museo700, fontSize: 17, lineHeight: 21, color: semantic.text },
  count: { fontFamily: FontNames.museo300, fontSize: 15, lineHeight: 19, color: semantic.quietText },
});
