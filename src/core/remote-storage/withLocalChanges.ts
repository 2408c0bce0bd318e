import { compareStructural } from 'mobx';
import { isObject } from '../utils/isObject';

/**
 * What the server holds, with the changes that only this device has made. `known` are states that the server has had
 * from here before: where it still has one of them, nobody else has changed it.
 */
export function withLocalChanges(remote: unknown, local: unknown, known: readonly unknown[]): unknown {
  if (!isObject(remote) || !isObject(local) || !known.every(isObject)) {
    return known.some(state => compareStructural(state, remote)) ? local : remote;
  }
  const keys = Object.keys({ ...remote, ...local });
  const merged = keys.map(key => {
    const before = known.map(state => state[key]);
    return [key, withLocalChanges(remote[key], local[key], before)] as const;
  });
  return Object.fromEntries(merged.filter(([, value]) => value !== undefined));
}
