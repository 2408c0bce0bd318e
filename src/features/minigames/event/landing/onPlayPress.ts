import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import { loadedWithTexts } from '@/core/text/translations';
import { rememberPlace } from '@/shell/navigation/rememberPlace';
import type { MinigameEvent } from '../../models/MinigameEvent';
import { MinigameEventsTaxonomy } from '../../taxonomy/MinigameEventsTaxonomy';
import { FromSourceTaxonomy } from '../../taxonomy/words';

/** For what the server says of a board that is paid for: the board asks again. */
const kPatience = 2 * kSecondInMillis;
const kUntilSpinner = kSecondInMillis;

/** Leads to the board. One of pairs is paid for first. */
export async function onPlayPress(event: MinigameEvent): Promise<void> {
  const store = DependencyContainer.get(ScreenStoreTypes.MinigameEvents);
  if (store.isMinigameLandingAnimating) return;
  if (event.isPayToPlay && !event.hasActiveKey && !(await enterStage(event))) return;
  const { eventIdAndStageForTaxonomy: stage, eventStateForTaxonomy: state, eventType, resourceAmount } = event;
  MinigameEventsTaxonomy.trackMinigameLandingCTA(eventType, state, resourceAmount, stage, false);
  await store.showMinigameEvents(event, FromSourceTaxonomy.fromMinigameLanding, true);
}

/** Answers whether the player may go on, and still wants to. The page takes no touches meanwhile, but can be left. */
async function enterStage({ challengeId, hasResource }: MinigameEvent): Promise<boolean> {
  const store = DependencyContainer.get(ScreenStoreTypes.MinigameEvents);
  const boards = DependencyContainer.get(DomainStoreTypes.MinigameEventsGame);
  if (!hasResource) {
    void boards.fetchBoardForMinigameEventId(challengeId);
    const message = `challengeId=${challengeId}: resources out of sync`;
    DependencyContainer.get(ServiceTypes.Logging).error('MinigameEventsLandingScreen.onPlayPress', message);
    return true;
  }
  const isStillHere = rememberPlace();
  store.setLandingState({ isAnimating: true });
  const timer = setTimeout(() => store.setLandingState({ isLoading: true }), kUntilSpinner);
  try {
    await DependencyContainer.get(ServiceTypes.MinigameEvents).enterMinigameStage(challengeId);
    await promiseWithTimeout(boards.refreshMinigameEventsStageIfChanged(challengeId) ?? Promise.resolve(), kPatience);
    return isStillHere();
  } catch {
    const events = DependencyContainer.get(DomainStoreTypes.MinigameEvents);
    await promiseWithTimeout(events.refreshMinigameEvents(true), kPatience);
    // Only the answer was lost: the board is paid for.
    if (events.getMinigameEvent(challengeId)?.hasActiveKey) return isStillHere();
    const { showEntryError } = await loadedWithTexts(import('../dialogs/eventDialogs'));
    if (isStillHere()) showEntryError();
    return false;
  } finally {
    clearTimeout(timer);
    store.setLandingState({ isAnimating: false, isLoading: false });
  }
}
