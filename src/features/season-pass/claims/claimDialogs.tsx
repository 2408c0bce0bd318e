import { when } from 'mobx';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loc } from '@/core/text/loc';
import { showErrorDialog } from '@/ui/dialog/error/showErrorDialog';
import { LoadingPageDialog } from '@/ui/loading/LoadingPageDialog';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import './texts/claimTexts';
import { SeasonPassRewardsDialog } from '../rewards/SeasonPassRewardsDialog';
import type { SeasonPassRewardResults } from '../rewards/SeasonPassRewardResults';

const kResults = 'SeasonPassRewardsDialog';

const dialogUIStore = () => DependencyContainer.get(ScreenStoreTypes.Dialog);

export const showLoadingScreen = () => dialogUIStore().show(() => <LoadingPageDialog />);

/** Settles when the player has closed it. `message` is the key of a text. */
export const showErrorDialogAndLog = (debugMessage: string, message: string, error?: unknown): Promise<void> =>
  showErrorDialog({
    title: loc('season_pass_error_title'),
    message: loc(message),
    debugMessage,
    errorObject: error,
    loggingTag: 'SeasonPassUIStore',
  });

/** Takes its turn among the popups. Settles when the player has seen the rewards, or has signed out before. */
export async function showRewardResults(results: SeasonPassRewardResults): Promise<boolean> {
  const popupStore = DependencyContainer.get(ScreenStoreTypes.Popup);
  const isSamePlayer = samePlayer();
  // A popup with the key of the one that shows would be dropped.
  if (popupStore.currentDismissUniqueKey === kResults) {
    await when(() => popupStore.currentDismissUniqueKey !== kResults || !isSamePlayer());
  }
  if (!isSamePlayer()) return true;
  const seen = new Promise<void>(resolve => {
    popupStore.queueDynamicPopup({
      group: PopupGroup.Owed,
      uniqueKey: kResults,
      // The player has them already.
      force: true,
      endsWithShow: true,
      show: async () => {
        await dialogUIStore().show(() => <SeasonPassRewardsDialog {...results} />).whenDismissed;
        resolve();
      },
    });
  });
  await Promise.race([seen, when(() => !isSamePlayer())]);
  return true;
}
