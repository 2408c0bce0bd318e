/*
 * Shows the dialogs in which a player mutes or blocks another. The exported function looks the
 * user up and opens the options; their second button opens a further dialog, and only its button
 * starts the block. Muting goes by `vantrel_account_id` and blocking by the user's `id`, so the
 * two must not be swapped.
 */
import { observer } from 'mobx-react-lite';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import type { UserModel } from '@/features/players';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import '../texts/chatTexts';

/**
 * Drops what the dialog store returns, so callers go on without waiting for the dialog.
 */
const show = (render: () => React.ReactElement) => void DependencyContainer.get(ScreenStoreTypes.Dialog).show(render);

async function block({ displayName, id }: UserModel): Promise<void> {
  // Leaving the chat closes its dialogs.
  await DependencyContainer.get(ServiceTypes.Navigation).navigate({ routeName: NavigationRouteName.GameList });
  // The player is on the game list by now, so a failure needs a dialog of its own, shown after the
  // navigation that would have closed it.
  try {
    await DependencyContainer.find(DomainStoreTypes.PlayerSafety)?.blockUser(id);
  } catch (error) {
    DependencyContainer.get(ServiceTypes.Logging).warn('blockUser', error);
    const title = sprintf(loc('chat_block_failed'), displayName);
    show(() => <StandardDialog title={title} message={loc('dialog_generic_message')} buttonText={loc('dialog_ok')} />);
  }
}

const BlockDialog = observer(function BlockDialog({ user }: { user: UserModel }) {
  return (
    <StandardDialog
      title={sprintf(loc('chat_block_title'), user.displayName)}
      message={loc('chat_block_message')}
      buttonText={loc('chat_block')}
      onPress={() => void block(user)}
    />
  );
});

const OptionsDialog = observer(function OptionsDialog({ user }: { user: UserModel }) {
  const conversationStore = DependencyContainer.get(DomainStoreTypes.Conversation);
  const partnerId = user.vantrel_account_id;
  // A partner without a conversation counts as not muted, so the dialog offers to mute. As an
  // observer, the dialog follows the flag while it is open.
  const isMuted = conversationStore.getConversationForPartner(partnerId)?.isMuted ?? false;
  // Uses the value of the last render, so a press does what the button's text says.
  const toggle = () =>
    void (isMuted ? conversationStore.unMuteConversation(partnerId) : conversationStore.muteConversation(partnerId));
  return (
    <StandardDialog
      title={user.displayName}
      message={loc(isMuted ? 'chat_unmute_message' : 'chat_mute_message')}
      buttonText={isMuted ? sprintf(loc('chat_unmute'), user.displayName) : loc('uibutton_mute_button_title')}
      onPress={toggle}
      secondaryButtonText={loc('chat_block')}
      onPressSecondary={() => show(() => <BlockDialog user={user} />)}
    />
  );
});

/** Offers to mute the player or to block them. */
export function showChatOptions(userId: number): void {
  const user = DependencyContainer.get(DomainStoreTypes.User).getUser(userId);
  // An id that gives no user opens nothing.
  if (user) show(() => <OptionsDialog user={user} />);
}
