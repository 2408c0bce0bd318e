import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';

/** Leads to the games, or back to the first screen when the server has turned the player away. */
export function navigateToHome(): void {
  const { GameList, PreAuthLogin } = NavigationRouteName;
  const { isLoggedInToHubix } = DependencyContainer.get(DomainStoreTypes.Login);
  const routeName = isLoggedInToHubix ? GameList : PreAuthLogin;
  void DependencyContainer.get(ServiceTypes.Navigation).navigate({ routeName });
}
