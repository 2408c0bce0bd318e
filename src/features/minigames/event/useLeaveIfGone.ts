import { useEffect } from 'react';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import type { MinigameEvent } from '../models/MinigameEvent';

/** For a screen about an event: it leaves with its dialogs where there is none, as after the server has taken it back. */
export function useLeaveIfGone(event: MinigameEvent | undefined): void {
  const isGone = !event;
  useEffect(() => {
    if (isGone) void DependencyContainer.get(ServiceTypes.Navigation).dismissAllSecondaryScreensAndDialogs();
  }, [isGone]);
}
