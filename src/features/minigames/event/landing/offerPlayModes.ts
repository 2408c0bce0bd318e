import { Taxonomy } from '@/core/analytics/Taxonomy';
import { GameType } from '@/core/bridge/GameType';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import type { MinigameEvent } from '../../models/MinigameEvent';
import { MinigameEventsTaxonomy } from '../../taxonomy/MinigameEventsTaxonomy';
import { MinigameEventsFeatureTaxonomy } from '../../taxonomy/words';
import { showTourTooltip } from '../../tours/showTourTooltip';

/** What the button that leads to games says over itself. */
export interface PlayModesData {
  /** What points are, instead of the games. */
  readonly isFirstUse?: boolean;
}

const kGameTypes = `${GameType.Classic}, ${GameType.SoloSeries}`;

/** The first time it says what there is to earn, until the player has read it. Then it offers the games. */
export async function offerPlayModes(
  event: MinigameEvent,
  isWanted: () => boolean = () => true,
  onShow?: () => void,
): Promise<void> {
  const store = DependencyContainer.get(ScreenStoreTypes.MinigameEvents);
  const show = (eventData: PlayModesData, shown?: () => void) =>
    showTourTooltip(AppEvents.ShowMinigameEventsLandingScreenSoloChallengeTooltip, {
      eventData,
      isWanted,
      onShow: () => {
        onShow?.();
        shown?.();
      },
    });
  if (store.hasSeenPlaySoloChallengeFTUEState === 1) {
    const { eventIdAndStageForTaxonomy: stage, eventType, resourceAmount } = event;
    const track = (kingdom: string) => {
      const { minigameLanding } = MinigameEventsFeatureTaxonomy;
      MinigameEventsTaxonomy.trackSoloChallengeFtueTooltip(eventType, kingdom, minigameLanding, resourceAmount, stage);
    };
    const wasRead = await show({ isFirstUse: true }, () => track(Taxonomy.view));
    if (!isWanted()) return;
    if (wasRead) {
      track(Taxonomy.click);
      store.firstUses.markSeenWaysToEarn();
    }
  }
  const trackOffer = () =>
    MinigameEventsTaxonomy.trackLandingPageFtueStartGame(event.eventType, Taxonomy.view, kGameTypes);
  await show({}, store.hasSeenCollectionsFTUETooltip ? undefined : trackOffer);
}
