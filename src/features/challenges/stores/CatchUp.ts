import { DependencyContainer, ServiceTypes } from '@/core/container';
import { insist } from '@/core/life-cycle/insist';

/** Brings the challenges up to date for a player who has just come, and goes on until there is an answer. */
export class CatchUp {
  /** The latest call of `begin`. Older ones stop when they find another one here. */
  private latest: object | undefined;
  private answering: Promise<unknown> | undefined;

  constructor(
    private readonly fetch: () => Promise<unknown>,
    private readonly onDone: () => void,
  ) {}

  async begin(): Promise<void> {
    const own = {};
    this.latest = own;
    const isWanted = () => this.latest === own;
    const attempt = async () => {
      await this.ask();
      if (isWanted()) this.onDone();
    };
    await insist(attempt, {
      isWanted,
      onFailure: error => DependencyContainer.get(ServiceTypes.Logging).warn('ChallengesStore catchUp', error),
    });
  }

  forget(): void {
    this.latest = undefined;
    this.answering = undefined;
  }

  /** The request layer drops a question that it has just sent. A second attempt shares the answer to the first. */
  private async ask(): Promise<void> {
    const answering = (this.answering ??= this.fetch());
    try {
      await answering;
    } finally {
      if (this.answering === answering) this.answering = undefined;
    }
  }
}
