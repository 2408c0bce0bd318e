import { action, computed, observable } from 'mobx';
import { follow } from '@/core/container';

/** Why a carousel does not go on by itself. */
export enum CarouselDisableReason {
  /** A highlight touchable is pressed, anywhere in the app. */
  BetterTouchableHighlight = 'BetterTouchableHighlight',
  /** The carousel's screen is not the current one. */
  NotOnScreen = 'NotOnScreen',
}

/** A carousel goes on by itself only while nothing speaks against it. */
export class AutoplayPauses {
  readonly autoplayDisableReasons = observable.map<CarouselDisableReason, true>();

  @computed get isAutoplayEnabled(): boolean {
    return this.autoplayDisableReasons.size === 0;
  }

  @action setAutoplayEnabled(enabled: boolean, reason: CarouselDisableReason): void {
    if (enabled) this.autoplayDisableReasons.delete(reason);
    else this.autoplayDisableReasons.set(reason, true);
  }

  /**
   * Runs `task` every so many milliseconds, counted anew after each pause. Each press of a row is one: the pages aren't drawn
   * for it. Answers a function that ends it.
   */
  repeatBetween(task: () => void, milliseconds: number): () => void {
    let timer: ReturnType<typeof setInterval> | undefined;
    const stop = follow(
      'AutoplayPauses',
      () => this.isAutoplayEnabled,
      isEnabled => {
        clearInterval(timer);
        if (isEnabled) timer = setInterval(task, milliseconds);
      },
    );
    return () => {
      stop();
      clearInterval(timer);
    };
  }
}
