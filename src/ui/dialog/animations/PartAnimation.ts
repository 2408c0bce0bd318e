import type { StartableAnimation } from '../stack/ContentSurfacingController';

/** The animation of one part of a dialog. A part that goes first still reports its end, or the dialog would wait for ever. */
export class PartAnimation implements StartableAnimation {
  private onEnd: (() => void) | undefined;
  private isPartGone = false;

  constructor(private readonly animation: StartableAnimation) {}

  start(onEnd?: () => void): void {
    if (this.isPartGone) return onEnd?.();
    this.onEnd = onEnd;
    this.animation.start(() => this.end());
  }

  partGone(): void {
    this.isPartGone = true;
    this.end();
  }

  private end(): void {
    const { onEnd } = this;
    this.onEnd = undefined;
    onEnd?.();
  }
}
