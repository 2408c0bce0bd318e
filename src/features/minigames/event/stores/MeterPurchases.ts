import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { insist } from '@/core/life-cycle/insist';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loadedWithTexts } from '@/core/text/translations';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { JoinedFlows } from '@/core/utils/JoinedFlows';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import type { MinigameOutOfResourcesNavigationSource } from '../../taxonomy/words';

/** How long the player waits for the truth when an answer got lost. */
const kLook = 5 * kSecondInMillis;

const events = () => DependencyContainer.get(DomainStoreTypes.MinigameEvents);

/** Fills meters for coins: once a press, whatever becomes of the answer. */
export class MeterPurchases {
  /** By event. */
  private readonly running = new JoinedFlows<boolean>(0);
  /** By event, the flips before a purchase of which nobody knows yet what has become. */
  private readonly open = new Map<number, number>();

  forgetPlayer(): void {
    this.running.forget();
    this.open.clear();
  }

  /** Answers whether the player has what they wanted. Where they do not, a dialog has said so. */
  readonly buythroughResource = (
    challengeId: number,
    source: MinigameOutOfResourcesNavigationSource,
  ): Promise<boolean> => this.running.run(String(challengeId), () => this.buy(challengeId, source));

  private async buy(challengeId: number, source: MinigameOutOfResourcesNavigationSource): Promise<boolean> {
    const isSamePlayer = samePlayer();
    // Without the truth about the last purchase there is no next one.
    if (this.open.has(challengeId) && (await this.hasComeAfterAll(challengeId))) return isSamePlayer();
    if (!isSamePlayer()) return false;
    if (!this.open.has(challengeId)) {
      this.open.set(challengeId, amountOf(challengeId));
      const isBought = await events().buythroughResource(challengeId, source);
      if (!isSamePlayer()) return false;
      if (isBought) this.open.delete(challengeId);
      if (isBought || (await this.hasComeAfterAll(challengeId))) return isSamePlayer();
    }
    if (isSamePlayer()) await this.tellOfFailure(challengeId, isSamePlayer);
    return false;
  }

  private async tellOfFailure(challengeId: number, isSamePlayer: () => boolean): Promise<void> {
    const isKnown = !this.open.has(challengeId);
    if (!isKnown) this.lookAgain(challengeId);
    const { showPurchaseFailed } = await loadedWithTexts(import('../dialogs/eventDialogs'));
    if (isSamePlayer()) showPurchaseFailed(isKnown);
  }

  /** Asks the server, whose answer settles the purchase. */
  private async hasComeAfterAll(challengeId: number): Promise<boolean> {
    const before = this.open.get(challengeId) ?? Infinity;
    const isKnown = await promiseWithTimeout(this.refresh(challengeId), kLook, false);
    return isKnown && amountOf(challengeId) > before;
  }

  /** Fails where no answer comes. */
  private async refresh(challengeId: number): Promise<boolean> {
    void DependencyContainer.get(DomainStoreTypes.Economy).syncCoins();
    const answer = await events().refreshMinigameEvents(true);
    if (answer) this.open.delete(challengeId);
    return answer !== null;
  }

  /** What was paid for shows as soon as the line is back. */
  private lookAgain(challengeId: number): void {
    const look = async () => {
      if (!(await this.refresh(challengeId))) throw new Error('The line is still down');
    };
    void insist(look, { isWanted: () => this.open.has(challengeId) });
  }
}

const amountOf = (challengeId: number): number => events().getMinigameEvent(challengeId)?.resourceAmount ?? 0;
