import { type ObservableMap, runInAction } from 'mobx';
import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { askTwice } from '@/net/request/askTwice';
import { isLastingRefusal } from '@/net/request/isRefusal';
import { Outbox } from '@/net/request/Outbox';
import type { ProgressRecord } from './CasualGameService';

/** Tells the server what players have solved: of each event one record after the other, so that none overtakes a newer one. */
export class ProgressRecords {
  /** The latest request of each event. */
  private tails = new Map<number, Promise<unknown>>();
  private readonly outbox = new Outbox({ isEmpty: () => this.unsent.size === 0, sendFirst: () => this.sendFirst() });

  constructor(
    /** By event, what the server has still to confirm. It outlives the app. */
    private readonly unsent: ObservableMap<string, ProgressRecord>,
    private readonly casualGameService = inject(ServiceTypes.CasualGame),
    private readonly challengesStore = inject(DomainStoreTypes.Challenges),
  ) {}

  forgetPlayer(): void {
    this.tails = new Map();
    this.outbox.forget();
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

  /** What was solved is kept until the server has it, or has refused it for good. */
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
      if (isLastingRefusal(error)) {
        close();
        void this.challengesStore.refreshClassicChallengesById([record.challenge_id], true).catch(() => {});
      } else void this.resend();
      throw error;
    }
  }

  send(record: ProgressRecord) {
    return this.inOrder(record.challenge_id, () => askTwice(() => this.casualGameService.recordProgress(record)));
  }

  /** Tries again what has failed, or was under way when the app ended. */
  readonly resend = (): Promise<void> => this.outbox.flush();

  private async sendFirst(): Promise<void> {
    const [record] = this.unsent.values();
    try {
      if (record && !(await this.keep(record))) throw new Error('The record was not sent');
    } catch (error) {
      if (!isLastingRefusal(error)) throw error;
    }
  }
}
