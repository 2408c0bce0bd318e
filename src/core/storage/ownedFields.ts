import { DependencyContainer } from '../container/DependencyContainer';
import type { Token } from '../container/Token';
import type { Json } from '../model/mapping';
import { fieldsOf, type Field } from '../model/serialisable';

/** What the class behind a token keeps on the device. */
export const fieldsUnder = (key: string): readonly Field[] =>
  fieldsOf(DependencyContainer.classOf(key as Token<unknown>));

export const isDeviceOwned = (field: Field): boolean => field.deviceOwned === true;

/** What stays of a blob when the player goes. */
export const deviceOwnedPart = (key: string, blob: unknown): unknown => {
  const names = fieldsUnder(key)
    .filter(isDeviceOwned)
    .map(field => field.jsonName);
  const members = Object.entries(Object(blob) as Json).filter(([name]) => names.includes(name));
  return members.length > 0 ? Object.fromEntries(members) : null;
};
