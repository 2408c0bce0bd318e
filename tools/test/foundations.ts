import { DependencyContainer, ServiceTypes } from '@/core/container';
import { GameService } from '@/features/games/services/GameService';

export { registerRemoteStorage } from '@/core/remote-storage/registerRemoteStorage';
export { registerDebugMenu } from '@/debug/registerDebugMenu';
export { registerLinks } from '@/shell/links/registerLinks';
export { registerNotifications } from '@/shell/notifications/registerNotifications';
export { registerWebPages } from '@/shell/web/registerWebPages';
export { registerPopups } from '@/ui/popups/registerPopups';

/** The features whose stores the shared rooms have in their constructors. */
export { registerFinalSunset } from '@/features/editions';
export { registerEconomy } from '@/features/economy';
export { registerPlayers } from '@/features/players';
export { registerPlayerSafety } from '@/features/player-safety';
export { registerSettings } from '@/features/settings';
export { registerSignIn } from '@/features/sign-in';

/** Registers no more of the games than the sign-in calls. */
export const registerGames = (): void => {
  DependencyContainer.bind(ServiceTypes.Game, GameService);
};
