import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';

/** To the games, or back to the first screen for whom the server has turned away. */
export function navigateToHome(): void {
  const { GameList, PreAuthLogin } = NavigationRouteName;
  const { isLoggedInToHubix } = DependencyContainer.get(DomainStoreTypes.Login);
  const routeName = isLoggedInToHubix ? GameList : PreAuthLogin;
  void DependencyContainer.get(ServiceTypes.Navigation).navigate({ routeName });
}
