/*
 * Gives a component the JSON object that a device's storage holds under one key.
 */
import { useEffect, useState } from 'react';
import { kSharedValues } from '../device/deviceStorage';
import type { PanelDevice } from './PanelDevice';

export type SharedValues = Readonly<Record<string, unknown>>;

export const readSharedValues = ({ simulated: { storage } }: PanelDevice): SharedValues =>
  JSON.parse(storage.get(kSharedValues) ?? '{}') as SharedValues;

/** What the app shares with the native part. */
export function useSharedValues(device: PanelDevice): SharedValues {
  const { storage } = device.simulated;
  // The text itself goes unused: setting it makes the component render again and parse the storage
  // anew.
  const [, setText] = useState<string | null>(null);
  useEffect(() => storage.watch(kSharedValues, setText), [storage]);
  return readSharedValues(device);
}
