import { reaction } from 'mobx';
import { stepsToJson, type Json, type Step } from '../model/mapping';

/** Where the fields go. */
export interface Place {
  readonly name: string;
  readonly save: (json: Json) => void;
  readonly onError: (error: unknown) => void;
}

/** The fields of a store that are kept in one place, and saved there whenever one of them changes. */
export class StoredPart {
  private isPaused = false;
  private emptyState: string | undefined;

  constructor(
    private readonly store: object,
    private readonly steps: readonly Step[],
    private readonly place: Place,
  ) {
    reaction(
      () => this.toJson(),
      json => json && !this.isPaused && place.save(json),
      { name: place.name },
    );
  }

  pause(): void {
    this.isPaused = true;
  }

  /** Called in the action that makes the store forget its player: what it holds now need not be saved. */
  markEmpty(): void {
    const isDeviceOwned = this.steps.some(step => step.deviceOwned);
    this.emptyState = isDeviceOwned ? undefined : JSON.stringify(this.toJson());
  }

  /** Saves the state, unless it is still as empty as it was marked. */
  resume(): void {
    const json = this.toJson();
    this.isPaused = false;
    if (json && JSON.stringify(json) !== this.emptyState) this.place.save(json);
    this.emptyState = undefined;
  }

  /** Nothing when the state cannot be told: the next change tries again. */
  private toJson(): Json | undefined {
    try {
      return stepsToJson(this.store, this.steps);
    } catch (error) {
      this.place.onError(error);
      return undefined;
    }
  }
}
