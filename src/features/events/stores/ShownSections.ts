import { follow } from '@/core/container';
import { observable, observableRef, runInAction } from 'mobx';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import type { InGameEventsSection } from '../models/InGameEventsSection';

type Sections = readonly InGameEventsSection[];

/**
 * What the tab shows of the events that run. New ones appear at once and ended ones go; for the rest nothing moves as long
 * as the player looks.
 */
export class ShownSections {
  @observableRef accessor sections: Sections = [];
  @observable private accessor isVisible = false;
  private timer: ReturnType<typeof setTimeout> | undefined;

  constructor(private readonly running: () => Sections) {}

  setVisible(isVisible: boolean): void {
    runInAction(() => (this.isVisible = isVisible));
  }

  /** Answers a disposer. */
  follow(): () => void {
    const stop = follow(
      'ShownSections.follow',
      () => [this.running(), this.isVisible] as const,
      ([running, isVisible]) => this.take(running, isVisible),
    );
    return () => {
      stop();
      clearTimeout(this.timer);
    };
  }

  private take(running: Sections, isVisible: boolean): void {
    const statuses = new Map(this.sections.map(({ identifier, status }) => [identifier, status]));
    const isSameSet =
      running.length === this.sections.length && running.every(({ identifier }) => statuses.has(identifier));
    if (!isSameSet) return this.show();
    if (isVisible || running.every(({ identifier, status }) => statuses.get(identifier) === status)) return;
    clearTimeout(this.timer);
    this.timer = setTimeout(() => this.show(), kSecondInMillis);
  }

  private show(): void {
    clearTimeout(this.timer);
    runInAction(() => (this.sections = this.running()));
  }
}
