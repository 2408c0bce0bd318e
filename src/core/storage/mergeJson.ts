import { isObject } from '../utils/isObject';

/** Puts `value` over `stored`: objects member by member, anything else as a whole. */
export const mergeJson = (stored: unknown, value: unknown): unknown => {
  if (!isObject(stored) || !isObject(value)) return value;
  const merged = Object.entries(value).map(([key, member]) => [key, mergeJson(stored[key], member)]);
  return { ...stored, ...Object.fromEntries(merged) };
};
