import { compareStructural } from 'mobx';
import type { Schema } from '@/core/model';
import { immediate } from '@/core/model/Schema';
import { mergeJson } from '@/core/storage/mergeJson';
import { isObject } from '@/core/utils/isObject';

const asItIs = (value: unknown): unknown => value;

/** A list or an object from the server that takes the place of the last one. The same again wakes no observer. */
export const replaced = (read = asItIs): Schema =>
  immediate(asItIs, (json, _context, current) => {
    const value = read(json);
    return compareStructural(value, current) ? current : (value ?? undefined);
  });

/** An object from the server whose members take the place of the last one's; what it lacks stays. */
export const merged = (): Schema =>
  immediate(asItIs, (json, _context, current) =>
    !isObject(json) || holds(current, json) ? current : mergeJson(current, json),
  );

const holds = (current: unknown, json: unknown): boolean => {
  if (!isObject(current) || !isObject(json)) return compareStructural(current, json);
  return Object.keys(json).every(key => holds(current[key], json[key]));
};
