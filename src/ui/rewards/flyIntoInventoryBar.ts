import type { HostInstance } from 'react-native';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';

/** Asks the balance bar on screen to take in a reward. */
export interface InventoryBarDoober {
  readonly productId: string;
  /** How many copies fly, whatever the reward counts. */
  readonly quantity: number;
  /** The view that they leave from. */
  readonly componentRef: HostInstance | null;
  /** Called once, also when nothing could fly. */
  readonly animationCompleteCallback?: (() => unknown) | undefined;
}

/** Flies a reward into the bar of the dialog on screen. Settles when it has landed, or at once where there is no bar. */
export function flyIntoInventoryBar(doober: Omit<InventoryBarDoober, 'animationCompleteCallback'>): Promise<void> {
  const eventEmitterService = DependencyContainer.get(ServiceTypes.EventEmitter);
  if (!eventEmitterService.hasListener(AppEvents.InventoryBarDooberEvent)) return Promise.resolve();
  return new Promise(resolve =>
    eventEmitterService.emit(AppEvents.InventoryBarDooberEvent, {
      ...doober,
      animationCompleteCallback: () => resolve(),
    }),
  );
}

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [AppEvents.InventoryBarDooberEvent]: [doober: InventoryBarDoober];
  }
}
