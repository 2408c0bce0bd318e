/*
 * Offers one cell that puts a made-up leaderboard notice into the inline notification store. The
 * notice draws its own content with the current player's name and avatar, and carries a link for a
 * tap on it.
 */
import { DefaultInlineNotification } from '@/ui/notices/DefaultInlineNotification';
import { Avatar } from '@/ui/players/Avatar';
import { AvatarSize } from '@/ui/theme/tokens';
import type { DebugMenuStores } from '../DebugMenuStores';
import { DebugMenuItemModel, type IDebugMenuCellModel } from '../menu/DebugMenuItemModel';

/**
 * Given to the notice as its onPress, in place of a function.
 */
const kLeaderboardLink =
  'https://www.lorimo.example/?qv_action=navigate&qv_screen=leaderboard&qv_tab=average_word_points';

/** Shows notices without waiting for what they tell of. */
export class DebugMenuSectionInlineNotifications {
  static createSection(stores: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Inline Notifications');
    section.addCellModel(this.createDefaultInlineNotifCell(stores));
    return section;
  }

  static createDefaultInlineNotifCell({ inlineNotificationStore, userStore }: DebugMenuStores): IDebugMenuCellModel {
    // Serves as the cell's title and as the notice's identifier, so repeated taps send the same
    // identifier.
    const title = 'Test Basic Inline';
    // The user is read when the content is drawn, not when the section is built. With nobody
    // logged in, the name falls back to 'Somebody'.
    const renderContent = () => {
      const { loggedInUser } = userStore;
      return (
        <DefaultInlineNotification
          title={loggedInUser?.displayName ?? 'Somebody'}
          message="passed you on this week's points leaderboard!"
          renderLeftDecoration={() => <Avatar user={loggedInUser} size={AvatarSize.Small} />}
        />
      );
    };
    return {
      title,
      onPress: () =>
        inlineNotificationStore.showInlineNotification({
          kind: 'answer',
          uniqueIdentifier: title,
          renderContent,
          autoDismissTime: 5000,
          showClose: true,
          callToAction: 'View',
          onPress: kLeaderboardLink,
        }),
    };
  }
}
