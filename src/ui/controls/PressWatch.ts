type Timer = ReturnType<typeof setTimeout>;

/** A tap can be over in less time than the eye needs: the pressed look stays at least this long. */
const kLeastPressedTime = 100;

/**
 * Follows the presses of one touchable in plain fields: a second tap can come before React has drawn the first one's
 * outcome. Refuses presses while a debounce window is open.
 */
export class PressWatch {
  private down = false;
  private isMounted = true;
  private window: Timer | undefined;
  private look: Timer | undefined;
  private lookSince = 0;

  /** The finger is on the touchable. */
  get isDown(): boolean {
    return this.down;
  }

  setDown(isDown: boolean): void {
    this.down = isDown;
  }

  get isDebouncing(): boolean {
    return this.window !== undefined;
  }

  startDebounce = (milliseconds: number): void => {
    clearTimeout(this.window);
    this.window = this.isMounted ? setTimeout(this.endDebounce, milliseconds) : undefined;
  };

  endDebounce = (): void => {
    clearTimeout(this.window);
    this.window = undefined;
  };

  /** Calls `show` after `delay`, or not at all when the finger lifts before. */
  showPressed(show: () => void, delay: number): void {
    clearTimeout(this.look);
    this.lookSince = Date.now() + delay;
    if (delay) this.look = setTimeout(show, delay);
    else show();
  }

  showReleased(show: () => void, delay: number, leastTime = kLeastPressedTime): void {
    clearTimeout(this.look);
    const rest = Math.max(delay, this.lookSince + leastTime - Date.now());
    this.look = setTimeout(show, rest);
  }

  mount(): void {
    this.isMounted = true;
  }

  unmount(): void {
    this.isMounted = false;
    this.endDebounce();
    clearTimeout(this.look);
  }
}
