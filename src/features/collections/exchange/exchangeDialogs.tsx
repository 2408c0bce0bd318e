/*
 * Opens the dialog of the exchange and the one for its reward, each as a promise that ends when
 * the player has closed it. They share no state: the caller hands the rewards and amount from the
 * first to the second.
 */
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { type LeaderboardReward, LeaderboardsRewardsDialog } from '@/features/leaderboards';
import { CollectionExcessTokensDialog, type CollectionExcessTokensDialogProps } from './CollectionExcessTokensDialog';
import type { Exchanged } from './exchangeCoins';

/** Answers what the player has got, once they have closed it. */
export async function showExchange(props: CollectionExcessTokensDialogProps): Promise<Exchanged | undefined> {
  const dialogs = DependencyContainer.get(ScreenStoreTypes.Dialog);
  const dialog = dialogs.show<Exchanged>(() => <CollectionExcessTokensDialog {...props} />);
  await dialog.whenDismissed;
  // Set by the dismiss call in exchangeCoins, hence read only after the wait. Closed without an
  // exchange, the dialog leaves it undefined.
  return dialog.result;
}

export async function showExchangeReward(rewards: LeaderboardReward, amount: number): Promise<void> {
  // The dialog's code has to be there before show renders it.
  await LeaderboardsRewardsDialog.load();
  await DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
    <LeaderboardsRewardsDialog
      rewards={rewards}
      title={loc('collection_excess_tokens_reward_dialog_title')}
      subtext={sprintf(loc('collection_excess_tokens_reward_dialog_body'), amount)}
      buttonText={loc('collection_excess_tokens_reward_dialog_cta')}
    />
  )).whenDismissed;
}
