/*
 * Adds a debug menu entry that shows a chat notice for a randomly chosen active game. A press
 * first needs a logged-in user and then a game with an opponent; if either is missing, a dialog
 * says why and no notice is shown. The notice carries the opponent's name and avatar, and its link
 * names the chat action and the game's id.
 */
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { AppInfoService } from '@/core/build/AppInfoService';
import { loc } from '@/core/text/loc';
import type { DebugMenuStores } from '@/debug/DebugMenuStores';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';
import { buildLink } from '@/shell/links/dynamic/DynamicLinkService';
import { DeepLinkAction } from '@/shell/links/vocabulary/deepLinkNames';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { DefaultInlineNotification } from '@/ui/notices/DefaultInlineNotification';
import { Avatar } from '@/ui/players/Avatar';
import { AvatarSize } from '@/ui/theme/tokens';
import '../texts/chatTexts';

/**
 * Serves as the menu entry's title and as the notice's identifier, so repeated presses show
 * notices under the same identifier.
 */
const kTitle = 'Test Chat Inline';

/** Joins the notices that developers can show without waiting for what they tell of. */
export class DebugMenuSectionChatNotice {
  static createSection(stores: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Inline Notifications');
    section.addCellModel({ title: kTitle, onPress: () => showChatNotice(stores) });
    return section;
  }
}

function showChatNotice({ dialogUIStore, inlineNotificationStore, userStore }: DebugMenuStores): void {
  // Gives back undefined, so `return refuse(...)` both explains and ends the function.
  const refuse = (message: string) =>
    void dialogUIStore.show(() => <StandardDialog title="Will Not Display" message={message} buttonText="OK" />);
  if (!userStore.loggedInUser) return refuse('Falsey user model. Please try again when the user is logged in.');
  // Nobody has joined some games yet.
  const games = DependencyContainer.get(DomainStoreTypes.Game).getActiveGames(({ opponent }) => opponent !== undefined);
  // `Math.random()` stays below 1, so three games give index 0, 1 or 2. An empty list gives index
  // 0 and thus undefined, which the next check catches.
  const game = games[Math.floor(Math.random() * games.length)];
  if (!game) return refuse('No games loaded. Please try again when the user has at least one game.');
  const { id, opponent } = game;
  inlineNotificationStore.showInlineNotification({
    kind: 'answer',
    uniqueIdentifier: kTitle,
    callToAction: loc('push_notif_view'),
    onPress: buildLink(`https://www.${AppInfoService.webDomain()}`, { qv_action: DeepLinkAction.Chat, qv_game_id: id }),
    showClose: true,
    // The filter above does not narrow the type, so `opponent` still counts as possibly undefined
    // here.
    renderContent: () => (
      <DefaultInlineNotification
        title={opponent?.displayName}
        message="This is a test for chat inlines."
        renderLeftDecoration={() => <Avatar user={opponent} size={AvatarSize.Small} />}
      />
    ),
  });
}
