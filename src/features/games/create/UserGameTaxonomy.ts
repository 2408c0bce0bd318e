import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';

const { cancel, clicked, deeplink, fail, flows, gameCreation, result, startGame, success, viewed } = Taxonomy;
const usernameDialog = 'username_dialog';

const count = (fields: object): void =>
  DependencyContainer.get(DomainStoreTypes.Analytics).count({ counter: flows, kingdom: gameCreation, ...fields });

/** How games begin with a name, and with a link that names a player. */
export class UserGameTaxonomy {
  static trackUsernameSearchDialogViewed = () => count({ phylum: usernameDialog, class: viewed });

  static trackUsernameSearchDialogButtonPress = (isStart: boolean, text?: string) =>
    count({
      phylum: usernameDialog,
      class: clicked,
      family: isStart ? startGame : cancel,
      ...(text !== undefined && { attribute: text }),
    });

  static trackDeepLinkGameCreationDialogViewed = (playerId: number) =>
    count({ phylum: deeplink, class: viewed, attribute: String(playerId) });

  static trackDeepLinkGameCreation = (playerId: number, isSuccess: boolean) =>
    count({ phylum: deeplink, class: result, family: isSuccess ? success : fail, attribute: String(playerId) });
}
