import type { TextKey } from './texts';

/** What a tip can stand beside, by the names in the view. */
export type Anchor =
  | 'heatMap'
  | 'finder'
  | 'swap'
  | 'swapPlus'
  | 'hindsight'
  | 'tileBoost'
  | 'meter'
  | 'dictionary'
  | 'more'
  | 'rack'
  | 'points'
  | 'goal';

export type Tip = {
  readonly about: Anchor;
  readonly text: TextKey;
  /** The script did not ask for it: its popups wait until the player has read it. */
  readonly isOwn?: boolean;
};

/** One thing at a time that the board says about itself, as soon as it stands. The game goes on beneath it. */
class Tips {
  now: Tip | undefined;
  private readonly listeners = new Set<() => void>();

  subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };

  show = (tip: Tip | undefined): void => {
    this.now = tip;
    for (const listener of this.listeners) listener();
  };
  hide = (): void => this.show(undefined);
}

export const tips = new Tips();
