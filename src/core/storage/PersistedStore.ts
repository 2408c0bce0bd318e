import { classOf, planOf, updateFromJson, type Done, type Step } from '../model/mapping';
import { piecemeal } from '../model/misfits';
import { isObject } from '../utils/isObject';
import { defaultsOf } from './defaultsOf';
import { StoredPart, type Place } from './StoredPart';

/** A store whose fields are kept on the device. */
export class PersistedStore {
  readonly parts: StoredPart[] = [];
  private readonly steps: readonly Step[];
  private readonly defaults: ReturnType<typeof defaultsOf>;

  constructor(
    readonly store: object,
    private readonly context: object | null,
  ) {
    this.steps = planOf(classOf(store)).steps;
    this.defaults = defaultsOf(store);
  }

  /**
   * `done` hears when the last reference was found, or why one could not be. A field whose value does not fit keeps its
   * default, and `onMisfit` hears of it; a blob that is no record is thrown.
   */
  restore(blob: unknown, done: Done, onMisfit: (error: unknown) => void): void {
    if (!isObject(blob)) throw new TypeError('Expected a record');
    piecemeal(onMisfit, () => updateFromJson(this.store, blob, this.context, done));
  }

  /** From now on the plain fields, or the secret ones, are given to `save` whenever one of them changes. */
  keep(kind: 'plain' | 'secret', place: Place): void {
    const steps = this.steps.filter(step => Boolean(step.secret) === (kind === 'secret'));
    if (steps.length > 0) this.parts.push(new StoredPart(this.store, steps, place));
  }

  /** Saves what there is to save, changed or not. */
  save(): void {
    for (const part of this.parts) part.save();
  }

  /** Returns the player's fields to their defaults. */
  reset(): void {
    for (const reset of this.defaults) reset(this.context);
  }
}
