import { inject, ServiceTypes } from '@/core/container';
import { insist } from '@/core/life-cycle/insist';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { Question, WhirraPublicationListener } from './WhirraListeners';

/** A whole train comes back online at once. */
const kSpread = 2 * kSecondInMillis;
/** A player who has come back learns by then what is new, even if the line stays down. */
const kLinePatience = 5 * kSecondInMillis;

/** Has the app ask the server for what its messages have told while nobody heard them. */
export class MissedMessages {
  /** Anew with each gap. Questions of an earlier one stop when they find another one here. */
  private gap: object | undefined;
  private patience: ReturnType<typeof setTimeout> | undefined;

  constructor(
    private readonly questions: () => readonly WhirraPublicationListener['afterGap'][],
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  /** The player is here, and the line opens soon. */
  awaitLine(): void {
    this.stop();
    this.patience = setTimeout(this.catchUp, kLinePatience);
  }

  /** From now on messages arrive. */
  readonly catchUp = (): void => {
    this.stop();
    const gap = {};
    this.gap = gap;
    for (const question of new Set(this.questions())) {
      if (question !== 'nothing') void this.ask(question, () => this.gap === gap);
    }
  };

  /** The player has left. Their return asks anew. */
  stop(): void {
    clearTimeout(this.patience);
    this.gap = undefined;
  }

  private async ask(question: Question, isWanted: () => boolean): Promise<void> {
    await TimeUtils.sleep(Math.random() * kSpread);
    const attempt = async () => question();
    const onFailure = (error: unknown) => this.loggingService.warn('WhirraService afterGap', error);
    await insist(attempt, { isWanted, onFailure });
  }
}
