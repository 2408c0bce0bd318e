import { reaction } from 'mobx';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';

/**
 * The player may use a power-up on another device, for the move on this board. How many are left is heard at once; for which
 * move, only the game's record tells.
 */
export function followOtherDevices(productId: string, isUsedHere = () => false): void {
  const economyStore = DependencyContainer.get(DomainStoreTypes.Economy);
  const refresh = (uses: number, before: number) => {
    const { attachedGame: game } = DependencyContainer.get(ScreenStoreTypes.Gameboard);
    if (uses >= before || !game?.isLocalPlayersTurn || isUsedHere()) return;
    void DependencyContainer.get(DomainStoreTypes.Game).resyncGames([game.id]);
  };
  reaction(() => economyStore.inventoryItemMap.get(productId)?.uses ?? 0, refresh, {
    name: `followOtherDevices ${productId}`,
    // By then a use on this device has left its mark.
    delay: kSecondInMillis,
  });
}
