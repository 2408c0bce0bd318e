import { GameType } from '@/core/bridge/GameType';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { InventoryTaxonomy } from '@/features/economy';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { GuildsLeaderboardTaxonomy } from '../../leagues/taxonomy/GuildsLeaderboardTaxonomy';
import { kindOfItem, StoreItemKind } from './itemKinds';
import type { StoreItemRecord } from './storeItems';

/** Puts a frame on, or plays with a tile style from now on. */
export function wearItem(item: StoreItemRecord, source: string): void {
  const { product_identifier: id } = item;
  GuildsLeaderboardTaxonomy.trackStoreEquipItem(id, source);
  if (kindOfItem(item) === StoreItemKind.Tileset)
    DependencyContainer.get(ScreenStoreTypes.CustomTiles).onTurnOnPressed(id, InventoryTaxonomy.guildsItemDialog);
  else void DependencyContainer.get(ScreenStoreTypes.ProfileFrames).equipProfileFrameWithProductId(id);
}

/** Opens a game in which it is the player's turn, or else the way to a new one. */
export function playNow(): void {
  const game = DependencyContainer.get(ScreenStoreTypes.GameList)
    .getGamesInSection('YourTurn')
    .find(({ gameType, isPracticeMode }) => gameType === GameType.Classic && !isPracticeMode);
  if (game) DependencyContainer.get(DomainStoreTypes.Game).openGame(game.id);
  else void DependencyContainer.get(ServiceTypes.Navigation).navigate({ routeName: NavigationRouteName.CreateGame });
}
