import { action, compareStructural, observable, observableRef } from 'mobx';
import { Model, raw, serialisable } from '../model';
import type { Json } from '../model/mapping';

/** What this device knows of the player's document on the server, which has a part for each store. */
export class RemoteStorageBlobModel extends Model {
  /** The version that this device has merged; null where it knows of none. */
  @serialisable() @observable accessor cas: string | null = null;
  /** The parts on which device and server last agreed; of a part that was never exchanged, how the player found it. */
  @serialisable(raw()) @observableRef accessor agreed: Readonly<Json> = {};
  /** Parts from the server that no store has taken yet. Until one does, they go back as they came. */
  @serialisable(raw()) @observableRef accessor waiting: Readonly<Json> = {};

  /** What was sent and never confirmed: the server may have it or not. */
  @serialisable(raw()) @observableRef accessor unconfirmed: Readonly<Json> | null = null;

  /** The server's document, as far as this device knows. */
  get document(): Readonly<Json> {
    return { ...this.agreed, ...this.waiting };
  }

  has(key: string, part: unknown): boolean {
    return compareStructural(this.document[key], part);
  }

  @action setVersion(cas: string | null): void {
    this.cas = cas;
    this.unconfirmed = null;
  }

  @action receive(key: string, part: unknown): void {
    this.waiting = { ...this.waiting, [key]: part };
  }

  /** A store has taken its part. Another one may have come meanwhile, which then still waits. */
  @action settle(key: string, part: unknown): void {
    if (this.waiting[key] !== part) return;
    const { [key]: _taken, ...waiting } = this.waiting;
    this.waiting = waiting;
    this.agreed = { ...this.agreed, [key]: part };
  }

  /** The store behind a part has lost it: it comes once more, and nothing that this device has known of it counts. */
  @action giveAgain(key: string): void {
    const { [key]: part, ...agreed } = this.agreed;
    const { [key]: _sent, ...unconfirmed } = this.unconfirmed ?? {};
    if (part !== undefined) this.waiting = { [key]: part, ...this.waiting };
    this.agreed = agreed;
    this.unconfirmed &&= unconfirmed;
  }

  /** The server has these parts. */
  @action agree(parts: Readonly<Json>): void {
    const others = Object.entries(parts).filter(([key]) => !(key in this.waiting));
    this.agreed = { ...this.agreed, ...Object.fromEntries(others) };
  }
}
