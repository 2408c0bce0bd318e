import { reaction } from 'mobx';
import type { Json } from '../model/mapping';

/** Saves a part of a store's state whenever it changes; one action is one change. */
export class WriteBack {
  private isHeld = false;
  private waiting: Json | undefined;

  /** `toJson` answers nothing when the state cannot be told. */
  constructor(
    name: string,
    private readonly toJson: () => Json | undefined,
    private readonly save: (json: Json) => void,
  ) {
    reaction(toJson, json => this.saveOrWait(json), { name });
  }

  /** Keeps changes back until `release`. */
  hold(): void {
    this.isHeld = true;
  }

  /** Decides what `release` saves: the state as it is now, or nothing. */
  settle(isKept: boolean): void {
    this.waiting = isKept ? this.toJson() : undefined;
  }

  release(): void {
    this.isHeld = false;
    this.saveOrWait(this.waiting);
  }

  private saveOrWait(json: Json | undefined): void {
    this.waiting = this.isHeld ? json : undefined;
    if (json && !this.isHeld) this.save(json);
  }
}
