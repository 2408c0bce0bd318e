import { reaction } from 'mobx';
import { useEffect } from 'react';
import { useDialogController } from '../stack/DialogContext';

/**
 * Closes a question of the board, without an answer, as soon as it has nothing left to ask: the opponent has given up
 * meanwhile, or the player has gone on with another device.
 */
export function useDismissWhen(isPointless: () => boolean): void {
  const dialogController = useDialogController();
  // oxlint-disable-next-line react/exhaustive-deps -- callers write it anew each time they draw, and it reads observables alone
  useEffect(() => reaction(isPointless, isNow => isNow && void dialogController?.dismiss('')), [dialogController]);
}
