import { Reaction } from 'mobx';
import { stepsToJson, type Json, type Step } from '../model/mapping';
import { piecemeal } from '../model/misfits';
import { kSecondInMillis } from '../time/TimeConstants';

/** How long a change waits that could not be written: each time twice as long. */
const kFirstPause = kSecondInMillis;

/** Where the fields go. */
export interface Place {
  readonly name: string;
  /** Calls `write` soon, once for all changes until then. */
  readonly defer: (write: () => void) => void;
  /** Fails where it could not be written, and has logged it then. */
  readonly save: (json: Json) => Promise<void>;
  readonly onError: (error: unknown) => void;
}

/** The fields of a store that are kept in one place, and saved there soon after one of them changes. */
export class StoredPart {
  private readonly reaction: Reaction;
  private hasChanged = false;
  private pause = kFirstPause;
  private emptyState: string | undefined;
  private readonly misfits = new Set<string>();

  constructor(
    private readonly store: object,
    private readonly steps: readonly Step[],
    private readonly place: Place,
  ) {
    // A change costs nothing but this: the JSON of a store with thousands of records is made when it is written.
    this.reaction = new Reaction(place.name, () => {
      this.hasChanged = true;
      place.defer(this.saveChange);
    });
    this.toJson();
  }

  /** Called in the action that makes the store forget its player: what it holds now need not be saved. */
  markEmpty(): void {
    const isDeviceOwned = this.steps.some(step => step.deviceOwned);
    this.emptyState = isDeviceOwned ? undefined : JSON.stringify(this.toJson());
  }

  /** Saves the state, changed or not, unless it is still as empty as it was marked. */
  save(): void {
    const json = this.toJson();
    if (JSON.stringify(json) !== this.emptyState) void this.write(json);
    this.emptyState = undefined;
  }

  private readonly saveChange = (): void => {
    if (this.hasChanged) void this.write(this.toJson());
  };

  /** What fails is written later: there may be no other change that would take it along. */
  private async write(json: Json): Promise<void> {
    try {
      await this.place.save(json);
      this.pause = kFirstPause;
    } catch {
      this.hasChanged = true;
      setTimeout(() => this.place.defer(this.saveChange), this.pause);
      this.pause *= 2;
    }
  }

  /** Follows the fields from here on. One that cannot be written is left out, so that it keeps no other off the device. */
  private toJson(): Json {
    let json: Json = {};
    this.hasChanged = false;
    this.reaction.track(() => {
      json = piecemeal(this.handleMisfit, () => stepsToJson(this.store, this.steps));
    });
    return json;
  }

  /** Told once: such a field may stay, and the store is written again and again. */
  private readonly handleMisfit = (error: unknown): void => {
    const text = String(error);
    if (!this.misfits.has(text)) this.place.onError(error);
    this.misfits.add(text);
  };
}
