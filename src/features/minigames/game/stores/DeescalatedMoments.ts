import type { GameType } from '@/core/bridge/GameType';
import { runInAction } from 'mobx';
import { DomainStoreTypes, inject } from '@/core/container';
import { MinigameEventsTaxonomy } from '../../taxonomy/MinigameEventsTaxonomy';
import { MinigameEventsFeatureTaxonomy as words } from '../../taxonomy/words';

/** How many moments in a row the player sees. */
const kMostMoments = 3;

/** Leaves out moments over ordinary games: players who can play a board of pairs have no use for more points just now. */
export class DeescalatedMoments {
  constructor(
    private readonly store: { deescalationCount: number },
    private readonly minigameEventsStore = inject(DomainStoreTypes.MinigameEvents),
  ) {}

  readonly incrementAndCheckIsDeescalated = (
    challengeId: number,
    pointsEarned: number,
    gameType: GameType | undefined,
  ): boolean => {
    const event = this.minigameEventsStore.getMinigameEvent(challengeId);
    if (!event?.isMemoryMatch) return false;
    const count = event.hasEnoughResourcesToPlay || event.hasPayToPlayMinigameInProgress ? this.count + 1 : 0;
    const track = (word: string) =>
      MinigameEventsTaxonomy.trackDooberMeter(
        event.eventType,
        word,
        pointsEarned,
        gameType ?? '',
        event.resourceAmount,
        event.eventIdAndStageForTaxonomy,
      );
    if (count === 0 && this.count > 0) track(words.maxedReactivate);
    if (count === kMostMoments + 1) track(words.maxedDeactivate);
    runInAction(() => (this.store.deescalationCount = count));
    return count > kMostMoments;
  };

  private get count(): number {
    return this.store.deescalationCount;
  }
}
