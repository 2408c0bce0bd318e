import { compareStructural } from 'mobx';
import type { Schema } from '@/core/model';
import { immediate } from '@/core/model/Schema';
import { mergeJson } from '@/core/storage/mergeJson';

const asItIs = (value: unknown): unknown => value;

/** What the field holds, where that says the same: its observers rest. */
const keptIfEqual = (next: unknown, current: unknown): unknown => (compareStructural(next, current) ? current : next);

/** A list or an object from the server that takes the place of the last one. */
export const replaced = (): Schema => immediate(asItIs, (json, _context, current) => keptIfEqual(json, current));

/** An object from the server whose members take the place of the last one's; what it lacks stays. */
export const merged = (): Schema =>
  immediate(asItIs, (json, _context, current) => keptIfEqual(mergeJson(current, json), current));
