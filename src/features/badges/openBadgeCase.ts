/*
 * Leads to the badge case of the user whose id is given, without waiting for the navigation to
 * end.
 */
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';

export const openBadgeCase = (userId: number): void =>
  void DependencyContainer.get(ServiceTypes.Navigation).navigate({
    routeName: NavigationRouteName.BadgeCase,
    params: { userId },
  });
