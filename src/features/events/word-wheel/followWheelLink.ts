import { when } from 'mobx';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import type { DeepLinkInfo } from '@/shell/links/DeepLinkInfo';

/** A link may have started the app, and the events are still on their way. */
const kPatience = 5 * kSecondInMillis;

/** Opens the event that the link names, or the first one. One that has gone leaves the player on the tab. */
export async function followWheelLink({ contentIdentifier }: DeepLinkInfo): Promise<void> {
  const store = DependencyContainer.get(DomainStoreTypes.CasualGameEvent);
  const screens = DependencyContainer.get(ScreenStoreTypes.CasualGameEvent);
  const isSamePlayer = samePlayer();
  await screens.whenInitialized;
  const find = () =>
    contentIdentifier ? store.getCasualGameEventById(Number(contentIdentifier)) : store.runningChallenges[0];
  await promiseWithTimeout(
    when(() => find() !== undefined),
    kPatience,
  );
  const event = find();
  if (event && isSamePlayer()) await screens.showInfoDialog(event);
}
