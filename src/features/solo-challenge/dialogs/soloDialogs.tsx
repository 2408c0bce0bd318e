/*
 * Opens the dialogs that stand between a player and a solo game, so that callers need not build
 * them. askToPay alone waits for an answer and turns it into a boolean. The others tell something
 * and hand back what the call that shows them returns, without waiting for it to close. Nothing is
 * charged here: a yes to askToPay leaves the payment to the caller.
 */
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { showInsufficientCoinsDialog } from '@/features/economy';
import { openAppPage } from '@/shell/links/openAppPage';
import { PriceLabel } from '@/ui/buttons/PriceLabel';
import { InventoryBarType } from '@/ui/dialog/DialogInventoryBar';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { StandardDialogWithHeader } from '@/ui/dialog/standard/StandardDialogWithHeader';
import { botOf, type SoloGoal } from '../models/goals';
import type { SoloChallenge } from '../models/SoloChallenge';
import { SoloChallengeMasteryEarnedDialog } from './SoloChallengeMasteryEarnedDialog';
import { SoloChallengeTokensRechargeDialog } from './tokenDialogs';
import '../texts/soloChallengeTexts';

/**
 * Asked for at each call, so that loading this module does not already need the store.
 */
const dialogUIStore = () => DependencyContainer.get(ScreenStoreTypes.Dialog);

/**
 * The keys are the currencies that askToPay accepts, the values the icons beside the price. A key
 * added here joins the Currency type by itself, and questionFor then asks about it as it does for
 * coins and tokens.
 */
const currencies = {
  coins: Images.icon_coin_small,
  tokens: Images.icon_sc_token,
  tickets: Images.sc_ticket_small,
} as const;
type Currency = keyof typeof currencies;

/**
 * Returns the key of a text, not the text; askToPay translates it and fills in the bot's name.
 */
const questionFor = (currency: Currency, hasLost = false): string => {
  // Tickets come first because their question is the same after a defeat. A lost goal asks for a
  // rematch only with coins or tokens.
  if (currency === 'tickets') return 'solo_series_bot_is_ready';
  return hasLost ? 'lrm3_solo_series_rematch_game_prompt' : 'lrm3_solo_series_create_game_prompt';
};

/** Asks whether the player wants to pay for not having to wait. Closed without an answer is no. */
export async function askToPay(goal: SoloGoal, price: number, currency: Currency): Promise<boolean> {
  // May be missing on a goal, which then counts as not lost, in the title as well as in the
  // question.
  const { last_attempt_failed: hasLost } = goal;
  // The handlers use dialog inside its own initializer. That works because they run on a press,
  // when show has long returned.
  const dialog = dialogUIStore().show<boolean>(() => (
    <StandardDialog
      title={loc(hasLost ? 'dialog_create_rematch_now' : 'dialog_create_play_now')}
      message={sprintf(loc(questionFor(currency, hasLost)), botOf(goal).bot_name ?? '')}
      buttonText={
        <PriceLabel text={loc('lrm3_solo_series_rematch_yes')} price={price} currency={currencies[currency]} />
      }
      onPress={() => dialog.setResult(true)}
      secondaryButtonText={loc('lrm3_solo_series_rematch_no')}
      onPressSecondary={() => dialog.setResult(false)}
      inventoryBarType={InventoryBarType.Full}
    />
  ));
  await dialog.whenDismissed;
  // A dialog that was closed without a press has no result, and the strict comparison makes that
  // false.
  return dialog.result === true;
}

export const tellOfRunningGame = () =>
  dialogUIStore().show(() => (
    <StandardDialog
      title={loc('lrm3_solo_series_ongoing_game_dialog_title')}
      message={loc('lrm3_solo_series_ongoing_game_dialog_text')}
      buttonText={loc('dialog_ok')}
    />
  ));

/** The last game is over, and the server has not booked it yet. */
export const tellOfCounting = () =>
  dialogUIStore().show(() => (
    <StandardDialog
      title={loc('solo_series_counting_title')}
      message={loc('solo_series_counting_message')}
      buttonText={loc('dialog_ok')}
    />
  ));

/** Nothing is left to earn from this bot. */
export const tellOfAllStars = (goalIndex: number, challenge: SoloChallenge) =>
  dialogUIStore().show(() => <SoloChallengeMasteryEarnedDialog goalIndex={goalIndex} challenge={challenge} />);

/** A newer version of the app has begun the game. */
export const tellOfNewerGame = () =>
  dialogUIStore().show(() => (
    <StandardDialogWithHeader
      headerImage={Images.bg_profile_friend_small}
      title={loc('solo_challenge_unsupported_game_update_title')}
      message={loc('solo_challenge_unsupported_game_update_description')}
      buttonText={loc('solo_challenge_unsupported_game_update_cta')}
      onPress={openAppPage}
    />
  ));

/**
 * The source says where the tokens came from and is used for analytics only; the dialog reads the
 * count from the store.
 */
export const tellOfNewTokens = (source: string) =>
  dialogUIStore().show(() => <SoloChallengeTokensRechargeDialog source={source} />);

/**
 * Goes through the economy feature's own dialog and changes just the message.
 */
export const tellOfMissingCoins = () =>
  showInsufficientCoinsDialog({ message: loc('store_error_insufficient_body_sink') });
