import { isMotionReduced } from '../animation/reducedMotion';

/** Runs a list from one end of a way to the other, for players to look on. Where motion is reduced it is there at once. */
export class SlowScroll {
  private frame = 0;

  /**
   * @param duration in milliseconds
   * @param scrollTo takes the share of the way, and answers whether there still is a list.
   */
  start(duration: number, scrollTo: (share: number) => boolean, onEnd: () => void): void {
    this.stop();
    const begun = Date.now();
    const step = () => {
      const share = isMotionReduced() ? 1 : Math.min((Date.now() - begun) / duration, 1);
      if (scrollTo(share) && share < 1) this.frame = requestAnimationFrame(step);
      else onEnd();
    };
    step();
  }

  stop(): void {
    cancelAnimationFrame(this.frame);
  }
}
