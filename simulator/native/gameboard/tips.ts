import type { TextKey } from './texts';

/** What a tip can stand beside, by the names in the view. */
export type Anchor =
  | 'heatMap'
  | 'finder'
  | 'swapPlus'
  | 'hindsight'
  | 'meter'
  | 'dictionary'
  | 'more'
  | 'rack'
  | 'goal';

export type Tip = { readonly about: Anchor; readonly text: TextKey };

/** Long enough to read it, also aloud. */
const kReadingTime = 8000;

/** One thing at a time that the board says about itself. The game goes on beneath it. */
class Tips {
  now: Tip | undefined;
  private timer: ReturnType<typeof setTimeout> | undefined;
  private readonly listeners = new Set<() => void>();

  subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };

  show = (tip: Tip | undefined): void => {
    if (tip === this.now) return;
    clearTimeout(this.timer);
    this.now = tip;
    for (const listener of this.listeners) listener();
    if (tip) this.timer = setTimeout(this.hide, kReadingTime);
  };
  hide = (): void => this.show(undefined);
}

export const tips = new Tips();
