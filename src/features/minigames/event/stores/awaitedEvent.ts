import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { comesTrue } from '@/core/utils/comesTrue';
import type { MinigameEvent } from '../../models/MinigameEvent';

/** On a slow line a launch asks for much else before its list of events. */
const kUntilList = 20 * kSecondInMillis;
/** A newer list may be on its way. */
const kUntilNews = 5 * kSecondInMillis;

/**
 * The event to which a link or a notice leads: an app that they have started has yet to hear which events there are.
 * Nothing for players who have left the screen meanwhile.
 */
export async function awaitedEvent(find: () => MinigameEvent | undefined): Promise<MinigameEvent | undefined> {
  const events = DependencyContainer.get(DomainStoreTypes.MinigameEvents);
  const navigationService = DependencyContainer.get(ServiceTypes.Navigation);
  const isSamePlayer = samePlayer();
  const { currentRoute } = navigationService;
  const hasLeft = () => navigationService.currentRoute !== currentRoute;
  const isSettled = () => find() !== undefined || hasLeft();
  await comesTrue(() => isSettled() || events.challengesFetched !== null, kUntilList);
  await comesTrue(isSettled, kUntilNews);
  return isSamePlayer() && !hasLeft() ? find() : undefined;
}
