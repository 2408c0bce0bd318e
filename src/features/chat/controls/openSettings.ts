/*
 * Makes the press handlers that lead from a chat to settings, safety and profile screens. Each one
 * first checks that its screen is registered below the logged-in route; if it is not, the caller
 * gets undefined instead of a handler.
 */
import { DependencyContainer, ServiceTypes } from '@/core/container';
import type { UserModel } from '@/features/players';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { routes } from '@/shell/navigation/routes';

/** Opens a player's screen; nothing as long as no feature brings it. Observable. */
function opener(routeName: NavigationRouteName, params?: object): (() => void) | undefined {
  // Checked at each call, so a screen registered later is found by the next call.
  if (!(routeName in routes.below(NavigationRouteName.LoggedIn))) return undefined;
  // The navigation service is looked up on press, not when the handler is made.
  return () => void DependencyContainer.get(ServiceTypes.Navigation).navigate({ routeName, params });
}

export const openGlobalChatSettings = () => opener(NavigationRouteName.GlobalChatSettings);
export const openPlayerSafety = ({ id }: UserModel) => opener(NavigationRouteName.PlayerSafety, { userId: id });
export const openProfile = ({ id }: UserModel) => opener(NavigationRouteName.PlayerProfile, { userId: id });
