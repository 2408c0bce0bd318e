/*
 * Declares the configured words of the day: a map from date keys to a word and a time, with the
 * rules for checking and reading its entries.
 */
import { datedMap } from '@/core/config/configMaps';
import { readNumber } from '@/core/config/ConfigRule';
import type { ConfigValues } from '@/core/config/ConfigDefaults';
import { isObject } from '@/core/utils/isObject';
import { WOTDDateUtils } from './models/WOTDDateUtils';

/** The word of one day, and when to remind players of it. */
export interface WOTDConfigModel {
  readonly word: string;
  readonly hour: number;
  readonly min: number;
}

/** How many days are kept, and how many reminders can wait. */
export const kMaxWOTDEntries = 31;

/**
 * Never throws on a wrong shape: anything but an object reads as an empty entry, with '' for the
 * word and NaN for the times.
 */
const readEntry = (received: unknown): WOTDConfigModel => {
  const { word, hour, min }: { word?: unknown; hour?: unknown; min?: unknown } = isObject(received) ? received : {};
  // Null is turned into undefined first, so both count as absent.
  const number = (value: unknown) => readNumber(value ?? undefined) ?? Number.NaN;
  return { word: typeof word === 'string' ? word : '', hour: number(hour), min: number(min) };
};

export const configDefaults = {
  WordOfTheDay: datedMap<WOTDConfigModel>({
    title: 'Word of the Day',
    maxEntries: kMaxWOTDEntries,
    isValidDateKey: WOTDDateUtils.isValidDateKey,
    getDateForStringKey: key => WOTDDateUtils.getDateForStringKey(key)!,
    readEntry,
  }),
};

/**
 * Declaration merging: the types follow configDefaults, so a new entry there needs no change here.
 */
declare module '@/core/config/ConfigDefaults' {
  interface ConfigDefaults extends ConfigValues<typeof configDefaults> {}
}
