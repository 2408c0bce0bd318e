import { type ObservableMap, runInAction } from 'mobx';
import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { isRefusal } from '@/net/request/isRefusal';
import type { ProgressRecord } from './CasualGameService';

/** Tells the server what players have solved: of each event one record after the other, so that none overtakes a newer one. */
export class ProgressRecords {
  /** The latest request of each event. */
  private tails = new Map<number, Promise<unknown>>();

  constructor(
    /** By event, what the server has still to confirm. It outlives the app. */
    private readonly unsent: ObservableMap<string, ProgressRecord>,
    private readonly casualGameService = inject(ServiceTypes.CasualGame),
    private readonly challengesStore = inject(DomainStoreTypes.Challenges),
  ) {}

  forgetPlayer(): void {
    this.tails = new Map();
  }

  /** Runs after all that was asked of the same event before. */
  inOrder<Answer>(id: number, ask: () => Promise<Answer>): Promise<Answer | null> {
    const isSamePlayer = samePlayer();
    const before = this.tails.get(id) ?? Promise.resolve();
    const answer = before.then(
      () => (isSamePlayer() ? ask() : null),
      () => (isSamePlayer() ? ask() : null),
    );
    this.tails.set(id, answer);
    return answer;
  }

  /** What was solved is kept until the server has it. */
  async keep(record: ProgressRecord) {
    const key = String(record.challenge_id);
    const isSamePlayer = samePlayer();
    runInAction(() => this.unsent.set(key, record));
    const close = () =>
      runInAction(() => {
        if (isSamePlayer() && this.unsent.get(key)?.game_data === record.game_data) this.unsent.delete(key);
      });
    try {
      const answer = await this.send(record);
      if (answer) close();
      return answer;
    } catch (error) {
      if (isRefusal(error)) {
        close();
        void this.challengesStore.refreshClassicChallengesById([record.challenge_id], true).catch(() => {});
      }
      throw error;
    }
  }

  send(record: ProgressRecord) {
    return this.inOrder(record.challenge_id, () => this.casualGameService.recordProgress(record));
  }

  /** Tries again what has failed, or was under way when the app ended. */
  async resend(): Promise<void> {
    await Promise.allSettled([...this.unsent.values()].map(record => this.keep(record)));
  }
}
