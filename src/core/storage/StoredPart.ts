import { Reaction } from 'mobx';
import { stepsToJson, type Json, type Step } from '../model/mapping';

/** Where the fields go. */
export interface Place {
  readonly name: string;
  /** Calls `write` soon, once for all changes until then. */
  readonly defer: (write: () => void) => void;
  readonly save: (json: Json) => void;
  readonly onError: (error: unknown) => void;
}

/** The fields of a store that are kept in one place, and saved there soon after one of them changes. */
export class StoredPart {
  private readonly reaction: Reaction;
  private hasChanged = false;
  private emptyState: string | undefined;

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
    if (json && JSON.stringify(json) !== this.emptyState) this.place.save(json);
    this.emptyState = undefined;
  }

  private readonly saveChange = (): void => {
    const json = this.hasChanged && this.toJson();
    if (json) this.place.save(json);
  };

  /** Follows the fields from here on. Nothing when the state cannot be told: the next change tries again. */
  private toJson(): Json | undefined {
    let json: Json | undefined;
    this.hasChanged = false;
    this.reaction.track(() => {
      try {
        json = stepsToJson(this.store, this.steps);
      } catch (error) {
        this.place.onError(error);
      }
    });
    return json;
  }
}
