/*
 * Opens a game by one of two ways, chosen on each call by whether the native module is there. The
 * native way needs only the id of the game, while the other navigates to the conversation with its
 * opponent.
 */
import type { RNGameListBridge } from '@/core/bridge/RNGameListBridge';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { nativeModule } from '@/core/native/nativeModule';
import type { GameModel } from '@/features/games';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';

/** Shows the game on the native board; without a native part the chat with the opponent. */
export function openGame(game: GameModel): void {
  if (nativeModule<RNGameListBridge>('RNGameListBridge')) {
    return DependencyContainer.get(DomainStoreTypes.Game).openGame(game.id);
  }
  // Without the native module a solo series game opens nothing: it leaves a warning and returns
  // before any navigation.
  if (game.isSoloSeries) {
    const message = `Found game type: ${game.gameType} without bridge. Doing nothing`;
    return DependencyContainer.get(ServiceTypes.Logging).warn('GamesList', message);
  }
  const navigationService = DependencyContainer.get(ServiceTypes.Navigation);
  const onHeaderLeftPress = () => navigationService.navigate({ routeName: NavigationRouteName.GameList });
  const params = { gameId: game.id, userId: game.opponent?.id, onHeaderLeftPress };
  return void navigationService.navigate({ routeName: NavigationRouteName.Conversation, params });
}
