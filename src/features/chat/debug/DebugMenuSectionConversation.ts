/*
 * Builds debug menu entries that opt out of all conversations and clear the flags of the
 * guidelines dialog and the safety tooltip. All of them act on the conversation store that the
 * menu hands in.
 */
import type { DebugMenuStores } from '@/debug/DebugMenuStores';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';

/** Brings back what chats ask and say only once. */
export class DebugMenuSectionConversation {
  static createSection({ conversationStore, userStore }: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Conversation');
    // Read once while the section is built, so the title does not follow a later login.
    const accountId = userStore.loggedInUser?.vantrel_account_id ?? 'nobody';
    section.addCellModel({
      title: `Conversations Opt out | PLID: ${accountId}`,
      onPress: () => conversationStore.optOutOfAllConversations(),
    });
    section.addCellModel({
      title: 'Reset Player Safety Guidelines IAD Flag',
      onPress: () => conversationStore.setGuidelinesDialogFlag(false),
    });
    section.addCellModel({
      title: 'Reset Player Safety Tooltip Flags',
      onPress: () => {
        // This flag is kept by each conversation, unlike the guidelines flag, which the store sets
        // once for all.
        for (const conversation of conversationStore.conversations.values()) {
          conversation.setPlayerSafetyTooltipFlag(false);
        }
      },
    });
    return section;
  }
}
