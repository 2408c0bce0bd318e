import { TimeUtils } from '@/core/time/TimeUtils';

/** One pass through what moves on the ladder. It ends with the visit, or when another begins; a tap hurries it. */
export class LadderRun {
  isOver = false;
  private isHurried = false;
  private hurry: () => void = () => {};
  private readonly hurried = new Promise<void>(resolve => (this.hurry = resolve));

  /** What is still to move does so at once. */
  finish(): void {
    this.isHurried = true;
    this.hurry();
  }

  end(): void {
    this.isOver = true;
    this.hurry();
  }

  /** Fails where the run is over meanwhile, so that nothing of it goes on. */
  async stay<T>(work: Promise<T>): Promise<T> {
    const outcome = await work;
    if (this.isOver) throw new Error('The ladder has been left');
    return outcome;
  }

  pause(milliseconds: number): Promise<void> {
    return this.stay(this.isHurried ? Promise.resolve() : Promise.race([TimeUtils.sleep(milliseconds), this.hurried]));
  }
}
