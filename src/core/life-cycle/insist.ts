import { when } from 'mobx';
import { DependencyContainer } from '../container/DependencyContainer';
import { DomainStoreTypes } from '../container/DomainStoreTypes';
import { kMinuteInMillis, kSecondInMillis } from '../time/TimeConstants';
import { TimeUtils } from '../time/TimeUtils';
import { samePlayer } from './samePlayer';

const kFirstPause = 2 * kSecondInMillis;
const kLongestPause = 5 * kMinuteInMillis;

interface Insistence {
  /** Asked before each attempt. */
  readonly isWanted?: () => boolean;
  /** Not needed where the attempt logs its failures. */
  readonly onFailure?: (error: unknown) => void;
}

/**
 * Tries again until it succeeds, with growing pauses and not without a network. For what others wait for: one failure
 * must not hold them for a whole session. Ends when the player signs out. Never fails.
 */
export async function insist(attempt: () => Promise<unknown>, options: Insistence = {}): Promise<void> {
  const { isWanted = () => true, onFailure } = options;
  const isSamePlayer = samePlayer();
  for (let pause = kFirstPause; isSamePlayer() && isWanted(); pause = Math.min(2 * pause, kLongestPause)) {
    try {
      await attempt();
      return;
    } catch (error) {
      onFailure?.(error);
    }
    await TimeUtils.sleep(pause);
    await when(() => DependencyContainer.find(DomainStoreTypes.Connectivity)?.isOnline ?? true);
  }
}
