import { when } from 'mobx';
import { GameUIState } from '@/core/bridge/GameUIState';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import type { TileChoice } from './TileDraft';

/** The ids on offer, as far as the script knows. */
function offeredTiles(): readonly unknown[] {
  const { game } = DependencyContainer.get(DomainStoreTypes.WordRivals);
  const { choices } = (game?.game_data.pending_draft_move ?? {}) as { readonly choices?: readonly TileChoice[] };
  return choices?.map(({ tile_id }) => tile_id) ?? [];
}

/** The dialog goes when the board does something else, or when another device has taken one of the tiles. */
export function useClosingWithDraft(tileChoice: readonly TileChoice[]): void {
  const dialogController = useDialogController();
  useMountEffect(() => {
    const gameboardStore = DependencyContainer.get(ScreenStoreTypes.Gameboard);
    const isDrafting = () => gameboardStore.gameUIState?.gameState === GameUIState.LocalPlayerDraftingTiles;
    // The board may ask before the script knows of these tiles.
    let wasOffered = false;
    const isTaken = () => {
      const isOffered = offeredTiles().some(id => tileChoice.some(({ tile_id }) => tile_id === id));
      wasOffered ||= isOffered;
      return wasOffered && !isOffered;
    };
    return when(
      () => !isDrafting() || isTaken(),
      () => void dialogController?.dismiss(),
      { name: 'useClosingWithDraft' },
    );
  });
}
