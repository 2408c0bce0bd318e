import { classOf, planOf, updateFromJson, type Json, type Step } from '../model/mapping';
import { StoredPart } from './StoredPart';

/** A store whose fields are kept on the device. It remembers what they held before they were restored. */
export class PersistedStore {
  readonly parts: StoredPart[] = [];
  private readonly steps: readonly Step[];
  private readonly resets: readonly (() => void)[];

  constructor(
    readonly store: object,
    private readonly context: object | null,
  ) {
    this.steps = planOf(classOf(store)).steps;
    this.resets = this.steps.filter(step => !step.deviceOwned).map(step => this.resetOf(step));
  }

  /** Settles when the last reference has been found. What was set before a failure stays. */
  restore(blob: unknown): Promise<void> {
    return new Promise((resolve, reject) => {
      updateFromJson(this.store, blob, this.context, error => (error ? reject(error) : resolve()));
    });
  }

  /** From now on the plain fields, or the secret ones, are given to `save` whenever one of them changes. */
  keep(kind: 'plain' | 'secret', place: ConstructorParameters<typeof StoredPart>[2]): void {
    const steps = this.steps.filter(step => Boolean(step.secret) === (kind === 'secret'));
    if (steps.length > 0) this.parts.push(new StoredPart(this.store, steps, place));
  }

  /** Saves what there is to save, changed or not. */
  save(): void {
    for (const part of this.parts) part.resume();
  }

  /** Returns the player's fields to what they held before they were restored. */
  reset(): void {
    for (const reset of this.resets) reset();
  }

  /** What can change from within is kept as JSON and built anew. */
  private resetOf({ name, jsonName, schema }: Step): () => void {
    const store = this.store as Json;
    const value = store[name];
    if (typeof value !== 'object' || value === null) return () => void (store[name] = value);
    const json = JSON.stringify({ [jsonName]: schema.serializer(value, name, store) });
    return () => updateFromJson(store, JSON.parse(json), this.context);
  }
}
