import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loc } from '@/core/text/loc';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import { isWorkUnsent, sendUnsentWork } from '@/net/login/unsentWork';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { LoadingSpinnerDialog } from '@/ui/loading/LoadingSpinnerDialog';
import '../texts/signInTexts';

/** In milliseconds, for what the server does not have yet. */
const kPatience = 3 * kSecondInMillis;

const dialogUIStore = () => DependencyContainer.get(ScreenStoreTypes.Dialog);

/** Brings what waits to the server. Answers whether all has arrived, or the player signs out all the same. */
export async function sendOrAsk(): Promise<boolean> {
  const isSamePlayer = samePlayer();
  const spinner = dialogUIStore().show(() => <LoadingSpinnerDialog />);
  await promiseWithTimeout(Promise.all(sendUnsentWork()), kPatience);
  await spinner.dismiss();
  return isSamePlayer() && (!isWorkUnsent() || mayBeLost('sign_out_unsent_message', 'sign_out_unsent_leave'));
}

export const askNextPlayer = () => mayBeLost('sign_in_unsent_message', 'sign_in_unsent_go_on');

async function mayBeLost(message: string, agreement: string): Promise<boolean> {
  const dialog = dialogUIStore().show<boolean>(() => (
    <StandardDialog
      title={loc('sign_out_unsent_title')}
      message={loc(message)}
      buttonText={loc('sign_out_unsent_stay')}
      secondaryButtonText={loc(agreement)}
      onPressSecondary={() => dialog.setResult(true)}
    />
  ));
  await dialog.whenDismissed;
  return dialog.result === true;
}
