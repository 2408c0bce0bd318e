import { ServiceTypes } from '@/core/container/ServiceTypes';
import { NavigationEvent } from '@/core/events/NavigationEvent';
import type { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { useDependency } from '@/ui/hooks/useDependency';
import { useMountEffect } from '@/ui/hooks/useMountEffect';

/** Is told of every new screen, and of the one before, while its own is there. The first `listener` is kept. */
export function useNavigationEvent(
  listener: (route: NavigationRouteName, previous?: NavigationRouteName) => void,
): void {
  const eventEmitterService = useDependency(ServiceTypes.EventEmitter);
  useMountEffect(() => {
    eventEmitterService.addListener(NavigationEvent.Navigate, listener);
    return () => eventEmitterService.removeListener(NavigationEvent.Navigate, listener);
  });
}
