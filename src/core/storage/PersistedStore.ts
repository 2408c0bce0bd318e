import { runInAction } from 'mobx';
import { classOf, planOf, stepsToJson, updateFromJson, type Json, type Step } from '../model/mapping';
import { WriteBack } from './WriteBack';

/** A store whose fields are kept on the device. It remembers what they held before they were restored. */
export class PersistedStore {
  private readonly steps: readonly Step[];
  private readonly resets: readonly (() => void)[];
  private readonly writeBacks: { readonly writeBack: WriteBack; readonly isDeviceOwned: boolean }[] = [];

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
      runInAction(() => updateFromJson(this.store, blob, this.context, error => (error ? reject(error) : resolve())));
    });
  }

  /** From now on `save` is given the plain fields, or the secret ones, whenever one of them changes. */
  writeBack(kind: 'plain' | 'secret', name: string, save: (json: Json) => void, onError: (error: unknown) => void) {
    const steps = this.steps.filter(step => Boolean(step.secret) === (kind === 'secret'));
    if (steps.length === 0) return;
    const toJson = () => {
      try {
        return stepsToJson(this.store, steps);
      } catch (error) {
        onError(error);
        return undefined;
      }
    };
    const isDeviceOwned = steps.some(step => step.deviceOwned);
    this.writeBacks.push({ writeBack: new WriteBack(name, toJson, save), isDeviceOwned });
  }

  /** Keeps changes back until `release`. */
  hold(): void {
    for (const { writeBack } of this.writeBacks) writeBack.hold();
  }

  /** Returns the player's fields to what they held before the restore. */
  reset(): void {
    for (const reset of this.resets) reset();
  }

  /** Lets `release` save all of a store that keeps its state, else only what has a part of the device's in it. */
  settle(keepsState: boolean): void {
    for (const { writeBack, isDeviceOwned } of this.writeBacks) writeBack.settle(keepsState || isDeviceOwned);
  }

  release(): void {
    for (const { writeBack } of this.writeBacks) writeBack.release();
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
