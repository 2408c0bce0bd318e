import { runInAction } from 'mobx';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import type { AfterTurnNavigationSource } from '@/features/after-turn';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { hasGoneOn } from '@/ui/loading/hasLeft';
import { LoadingSpinnerDialog } from '@/ui/loading/LoadingSpinnerDialog';
import { isOnItsBoard } from '../event/isOnItsBoard';
import { MinigameEventsOutOfResourceDialog } from '../game/dialogs/MinigameEventsOutOfResourceDialog';
import type { MinigameEvent } from '../models/MinigameEvent';
import { kNavigationPropsKeyMinigameEvent, kNavigationPropsKeySourceOfEntry } from '../models/minigameNames';
import { MinigameEventsTaxonomy } from '../taxonomy/MinigameEventsTaxonomy';
import { MinigameEventsFeatureTaxonomy } from '../taxonomy/words';

const dialogs = () => DependencyContainer.get(ScreenStoreTypes.Dialog);
const navigation = () => DependencyContainer.get(ServiceTypes.Navigation);
const store = () => DependencyContainer.get(ScreenStoreTypes.MinigameEvents);
const boards = () => DependencyContainer.get(DomainStoreTypes.MinigameEventsGame);

const { afterTurnUX } = MinigameEventsFeatureTaxonomy;

/** For the next board. The event's page waits for it, too. */
const kPatience = 2 * kSecondInMillis;

/**
 * The stage may have gone on since the app has heard of it last: a board that is over may have been followed by another one.
 * Answers whether there is a board, and nothing where the player no longer waits.
 */
export async function refreshStage({ challengeId }: MinigameEvent): Promise<boolean | undefined> {
  const refresh = boards().refreshMinigameEventsStageIfChanged(challengeId);
  const isOver = boards().minigameBoardData.get(challengeId)?.isOver !== false;
  if (refresh && isOver) {
    const spinner = dialogs().show(() => <LoadingSpinnerDialog />);
    await promiseWithTimeout(refresh, kPatience);
    if (hasGoneOn(spinner)) return undefined;
    await spinner.dismiss();
    const stage = DependencyContainer.get(DomainStoreTypes.MinigameEvents).getMinigameEvent(challengeId)?.currentStage;
    store().changeEventData(challengeId, { lastStageShownComplete: stage ?? 0 });
  }
  return boards().minigameBoardData.get(challengeId)?.isCompleted === false;
}

/** To the board that the player can go on with. Without one the event's page says how things stand. */
export async function playOn(event: MinigameEvent, isBoardKnown: boolean): Promise<void> {
  if (isOnItsBoard(event)) return dialogs().dismissAll();
  if (isBoardKnown) return store().showMinigameEvents(event, afterTurnUX, event.hasPayToPlayMinigameInProgress);
  await dialogs().dismissAll();
  navigation().navigateToRoot();
  const params = { [kNavigationPropsKeyMinigameEvent]: event, [kNavigationPropsKeySourceOfEntry]: afterTurnUX };
  await navigation().navigate({ routeName: NavigationRouteName.MinigameEventsLanding, params });
}

/** Answers whether the player has filled the meter. */
export async function offerFill(event: MinigameEvent, source: AfterTurnNavigationSource): Promise<boolean> {
  const dialog = dialogs().show<boolean>(() => (
    <MinigameEventsOutOfResourceDialog
      minigameEvent={event}
      navigationSource={MinigameEventsTaxonomy.getOutOfResourcesNavigationSource(source)}
      preventNavigation={isOnItsBoard(event)}
    />
  ));
  await dialog.whenDismissed;
  return dialog.result === true;
}

/** From now on it rests for a while. */
export const markFillOffered = ({ eventType }: MinigameEvent, now: number): void =>
  runInAction(() => {
    const kind = store().minigameEventTypeData.get(eventType);
    if (kind) kind.lastSeenBuythroughAtux = now;
  });
