import { useEffect } from 'react';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import type { MinigameEvent } from '../models/MinigameEvent';

/** For a screen about an event: it leaves where there is none, as after the server has taken it back. */
export function useLeaveIfGone(event: MinigameEvent | undefined): void {
  const isGone = !event;
  useEffect(() => {
    if (isGone) DependencyContainer.get(ServiceTypes.Navigation).navigateToRoot();
  }, [isGone]);
}
