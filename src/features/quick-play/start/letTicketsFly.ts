import type { HostInstance } from 'react-native';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import type { EnergySpentEvent } from '@/features/energy';

/** No flight takes longer. The game does not wait for one that never lands. */
const kPatience = 3 * kSecondInMillis;

/** From the meter to the price on a button, on screens that show both. Settles when they have landed. */
export async function letTicketsFly(cost: number, iconPosition: HostInstance | null): Promise<void> {
  const eventEmitterService = DependencyContainer.get(ServiceTypes.EventEmitter);
  if (!iconPosition || cost === 0 || !eventEmitterService.hasListener(AppEvents.QuickPlayEnergySpent)) return;
  const flight = new Promise<void>(onAnimationStopped => {
    const spent: EnergySpentEvent = { cost, iconPosition, onAnimationStopped };
    eventEmitterService.emitWithType(AppEvents.QuickPlayEnergySpent, spent);
  });
  await promiseWithTimeout(flight, kPatience);
}
