import { kSecondInMillis } from '@/core/time/TimeConstants';
import { isMotionReduced } from '@/ui/animation/reducedMotion';

const kLevelsPerSecond = 8;

/** Shows a newcomer all that there is to win: the list runs evenly from the first level to the last one. */
export class SlowScroll {
  private frame = 0;

  /** @param scrollTo takes the share of the way, and answers whether there still is a list. */
  start(levels: number, scrollTo: (share: number) => boolean, onEnd: () => void): void {
    this.stop();
    const begun = Date.now();
    const duration = isMotionReduced() ? 0 : (levels / kLevelsPerSecond) * kSecondInMillis;
    const step = () => {
      const share = duration > 0 ? Math.min((Date.now() - begun) / duration, 1) : 1;
      if (scrollTo(share) && share < 1) this.frame = requestAnimationFrame(step);
      else onEnd();
    };
    step();
  }

  stop(): void {
    cancelAnimationFrame(this.frame);
  }
}
