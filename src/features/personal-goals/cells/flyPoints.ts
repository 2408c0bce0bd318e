import type { HostInstance } from 'react-native';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { measureInWindowAsync } from '@/core/utils/measureAsync';

/** A header answers sooner. Without one the row goes on by itself. */
const kLongestFlight = 3 * kSecondInMillis;

/**
 * Flies points from their picture to the header's bar. Settles when they have landed, and at once where there is nothing
 * that they could fly off from. Each flight has a `finishedEventName` of its own.
 */
export async function flyPoints(picture: HostInstance | null, finishedEventName: string): Promise<void> {
  const events = DependencyContainer.get(ServiceTypes.EventEmitter);
  const position = await measureInWindowAsync(picture).catch(() => undefined);
  if (!position) return;
  await new Promise<void>(resolve => {
    const land = () => {
      clearTimeout(timer);
      events.removeListener(finishedEventName, land);
      resolve();
    };
    const timer = setTimeout(land, kLongestFlight);
    events.addListener(finishedEventName, land);
    events.emitWithType(AppEvents.PglDooberEvent, { finishedEventName, x: position.x, y: position.y });
  });
}
