import { BridgeObservable } from '@/core/bridge/BridgeObservable';
import type { BridgeObservableName } from '@/core/bridge/BridgeObservableNames';
import { custom, type Schema } from '@/core/model';

/** A switch that the native part reads, and may turn itself. */
export type SharedOption = BridgeObservable<boolean>;

/** Everything is on until the player wants it otherwise. */
export const sharedOption = (name: BridgeObservableName): SharedOption => new BridgeObservable(name, true);

/** Kept with its name and value. An earlier version of the app kept the value alone. */
export const kept = (name: BridgeObservableName): Schema =>
  custom(
    (option: SharedOption | undefined) => option && { name: option.name, value: option.value },
    json => {
      if (json == null) return json;
      const value = typeof json === 'object' ? (json as { readonly value?: boolean | null }).value : json;
      return new BridgeObservable(name, value ?? undefined);
    },
  );
