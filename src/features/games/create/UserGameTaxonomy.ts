import { countFlow } from '@/core/analytics/count';
import type { CountWords } from '@/core/analytics/CountRecord';
import { Taxonomy } from '@/core/analytics/Taxonomy';

const { cancel, clicked, deeplink, fail, gameCreation, result, startGame, success, viewed } = Taxonomy;
const usernameDialog = 'username_dialog';

const countCreation = (fields: CountWords): void => countFlow({ kingdom: gameCreation, ...fields });

/** How games begin with a name, and with a link that names a player. */
export class UserGameTaxonomy {
  static trackUsernameSearchDialogViewed = () => countCreation({ phylum: usernameDialog, class: viewed });

  static trackUsernameSearchDialogButtonPress = (isStart: boolean, text?: string) =>
    countCreation({
      phylum: usernameDialog,
      class: clicked,
      family: isStart ? startGame : cancel,
      ...(text !== undefined && { attribute: text }),
    });

  static trackDeepLinkGameCreationDialogViewed = (playerId: number) =>
    countCreation({ phylum: deeplink, class: viewed, attribute: String(playerId) });

  static trackDeepLinkGameCreation = (playerId: number, isSuccess: boolean) =>
    countCreation({ phylum: deeplink, class: result, family: isSuccess ? success : fail, attribute: String(playerId) });
}
