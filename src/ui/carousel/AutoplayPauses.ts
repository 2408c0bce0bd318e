import { action, computed, observable } from 'mobx';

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
}
