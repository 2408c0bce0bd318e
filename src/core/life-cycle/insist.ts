import { when } from 'mobx';
import { DependencyContainer } from '../container/DependencyContainer';
import { DomainStoreTypes } from '../container/DomainStoreTypes';
import { kMinuteInMillis, kSecondInMillis } from '../time/TimeConstants';
import { comesTrue } from '../utils/comesTrue';
import { ApplicationState } from './ApplicationState';
import { samePlayer } from './samePlayer';

const kFirstPause = 2 * kSecondInMillis;
const kLongestPause = 5 * kMinuteInMillis;

interface Insistence {
  /** Asked before each attempt. */
  readonly isWanted?: () => boolean;
  /** Not needed where the attempt logs its failures. */
  readonly onFailure?: (error: unknown) => void;
}

/** Who returns to the app waits for no pause. */
function hasReturned(): () => boolean {
  const lifeCycle = DependencyContainer.find(DomainStoreTypes.AppLifeCycle);
  let wasAway = false;
  return () => {
    const isAway = lifeCycle?.appState === ApplicationState.Background;
    wasAway ||= isAway;
    return wasAway && !isAway;
  };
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
    await comesTrue(hasReturned(), pause);
    await when(() => DependencyContainer.find(DomainStoreTypes.Connectivity)?.isOnline ?? true);
  }
}
