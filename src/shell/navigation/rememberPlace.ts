import { DependencyContainer, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';

/**
 * Tells later whether the player still is where they are now. Ask before an answer of the server's leads them on: by then they
 * may play elsewhere, or somebody else may.
 */
export function rememberPlace(): () => boolean {
  const navigationService = DependencyContainer.get(ServiceTypes.Navigation);
  const isSamePlayer = samePlayer();
  const { currentRoute } = navigationService;
  return () => isSamePlayer() && navigationService.currentRoute === currentRoute;
}
