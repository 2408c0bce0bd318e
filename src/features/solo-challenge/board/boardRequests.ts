import type { RNDialogName } from '@/features/board';

/**
 * The dialogs of a ladder's game that the native board opens by name: what it sends with each request, and what it hears
 * when the dialog has closed. It hears the request's `key` where the player has chosen nothing, or where the dialog could
 * not open. What is told only once is not told again: the board may ask each time that it would fit.
 */
export interface SoloBoardDialogs {
  /** A game without moves. `goalId` is the goal's index in its ladder. */
  [RNDialogName.RNStartOfGameSoloChallengeDialog]: {
    props: { readonly gameId: number; readonly goalId: number };
    answer: undefined;
  };
  /** True: the player gives up. */
  [RNDialogName.RNSoloChallengeResignDialog]: {
    props: { readonly challengeId: number; readonly goalIndex: number };
    answer: boolean | undefined;
  };
  /**
   * The last move that the rules allow is played, and another one can still change the result or bring a star. True: the player has paid for one more, `kOneMoreMovePackage`. False: the
   * game is over. Without a choice the board asks again when it next shows the game.
   */
  [RNDialogName.RNSoloChallengeDesperateBuyDialog]: {
    props: { readonly gameId: number };
    answer: boolean | undefined;
  };
  /** Before the first press that costs a ticket. */
  [RNDialogName.RNSoloChallengeEnergyFtueDialog]: { props: object; answer: undefined };
  /** After a win. */
  [RNDialogName.RNSoloChallengeStreaksFtueDialog]: { props: object; answer: undefined };
  /** After the win that makes the streak count: from the next game on, some tiles bring more. */
  [RNDialogName.RNSolochallengeStreaksActivationDialog]: { props: object; answer: undefined };
}
