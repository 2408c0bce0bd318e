import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';

/** The player looks at their club. Observable. */
export const isHubInFront = (): boolean =>
  DependencyContainer.get(ServiceTypes.Navigation).currentRoute === NavigationRouteName.Guilds &&
  DependencyContainer.get(DomainStoreTypes.Guilds).hasCurrentGuild;
