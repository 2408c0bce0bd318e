/*
 * Registers the dialogs of word rivals with the board, each under the name that opens it. An
 * entry's load imports the dialog dynamically, and the imports above are types only, so
 * registering loads no dialog's module. Where a dialog has props to take from the board, the entry
 * lists them by name.
 */
import { boardDialogs, RNDialogName } from '@/features/board';
import { BlockerType } from '@/ui/dialog/stack/DialogRequestParams';
import type { WordRivalsDraftingDialogProps } from '../dialogs/WordRivalsDraftingDialog';
import type { WordRivalsEndOfGameDialogProps } from '../dialogs/WordRivalsEndOfGameDialog';
import type { OpponentIsDraftingProps } from '../dialogs/WordRivalsOpponentIsDraftingTooltip';

const opponentDialogs = () => import('../dialogs/opponentDialogs');

/** What the native board opens by name in a game of word rivals. */
export function registerBoardDialogs(): void {
  boardDialogs.register<WordRivalsDraftingDialogProps>({
    name: RNDialogName.RNWordRivalsDraftingDialog,
    load: () => import('../dialogs/WordRivalsDraftingDialog'),
    takes: ['tileChoice', 'rackSlot', 'numSlotsToShow'],
    // A missing list fails the first check and an empty one the second, so the dialog is not ready
    // without a tile to offer.
    isReady: async ({ tileChoice }) => Array.isArray(tileChoice) && tileChoice.length > 0,
    blockerType: BlockerType.GameboardAboveRack,
  });
  boardDialogs.register<OpponentIsDraftingProps>({
    name: RNDialogName.RNWordRivalsOpponentIsDraftingTooltip,
    load: () => import('../dialogs/WordRivalsOpponentIsDraftingTooltip'),
    takes: ['positionableProps'],
    blockerType: BlockerType.None,
  });
  boardDialogs.register<WordRivalsEndOfGameDialogProps>({
    name: RNDialogName.RNWordRivalsEndOfGameDialog,
    load: () => import('../dialogs/WordRivalsEndOfGameDialog'),
    takes: ['endOfGameType', 'autoDismissDelay'],
    blockerType: BlockerType.Gameboard,
  });
  boardDialogs.register({
    name: RNDialogName.RNWordRivalsOpponentResignedDialog,
    // The module holds two dialogs as named exports, so the wanted one is handed on as the
    // default.
    load: async () => ({ default: (await opponentDialogs()).WordRivalsOpponentResignedDialog }),
  });
  boardDialogs.register({
    name: RNDialogName.RNWordRivalsOpponentDisconnectDialog,
    load: async () => ({ default: (await opponentDialogs()).WordRivalsOpponentDisconnectDialog }),
  });
}
