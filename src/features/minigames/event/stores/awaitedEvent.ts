import { when } from 'mobx';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import type { MinigameEvent } from '../../models/MinigameEvent';

const kPatience = 5 * kSecondInMillis;

/** The event to which a link or a notice leads: an app that they have started has yet to hear which events there are. */
export async function awaitedEvent(find: () => MinigameEvent | undefined): Promise<MinigameEvent | undefined> {
  const isSamePlayer = samePlayer();
  await when(() => find() !== undefined, { timeout: kPatience }).catch(() => {});
  return isSamePlayer() ? find() : undefined;
}
