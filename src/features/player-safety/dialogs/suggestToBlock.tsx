import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import type { UserModel } from '@/features/players';
import { BlockUserDialog } from './BlockUserDialog';

/** For a player who has declined the same opponent's games twice. */
export const suggestToBlock = (user: UserModel): unknown =>
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
    <BlockUserDialog
      user={user}
      fromScreen="SuggestBanUponDecline"
      overrideTitle={sprintf(loc('lrm2_block_and_decline_message'), user.displayName)}
      overrideButtonText={loc('lrm2_block_and_decline_both')}
      overrideSecondaryButtonText={loc('lrm2_block_and_decline_decline_only')}
      shouldNavigateToGamesList
    />
  ));
