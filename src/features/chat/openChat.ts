import type { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';

/** What the native board asks for when the player presses one of its buttons. */
export interface GameScreenRequest {
  readonly screen?: 'chat' | 'dictionary';
  readonly gameId?: number;
}

/** Opens the chat with the opponent of a game, above whatever is there. */
export function openChat({ screen, gameId }: GameScreenRequest): void {
  const game = DependencyContainer.get(DomainStoreTypes.Game).getGame(gameId);
  const { isBesideGameboardPanel } = DependencyContainer.get(ScreenStoreTypes.Tablet);
  if (screen !== 'chat' || !game?.opponent || isBesideGameboardPanel) return;
  const params = { gameId: game.id, userId: game.opponent.id };
  void DependencyContainer.get(ServiceTypes.Navigation).navigate({
    routeName: NavigationRouteName.Conversation,
    params,
  });
}

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [HybridAppEvents.OpenGameScreen]: [request: GameScreenRequest];
  }
}
