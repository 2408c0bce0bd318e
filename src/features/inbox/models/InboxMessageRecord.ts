import type { Prerequisites } from '@/core/rules/RulesService';
import type { LocaleCode } from '@/core/text/LocaleCode';
import { isObject } from '@/core/utils/isObject';

/** By language. English stands in for those that are missing. */
export type ByLanguage<Value = string> = Readonly<Partial<Record<LocaleCode, Value>>>;

/** A text in several languages, or one that the app looks up whenever it shows it. `args` fill its gaps. */
export type TextDatum = ByLanguage | { readonly locStringKey: string; readonly args?: readonly (string | TextDatum)[] };

/** A message, as features and the server write it. Times are milliseconds on the server's clock. */
export interface InboxMessageRecord {
  /** A message takes the place of an older one with the same id. */
  readonly id: string;
  readonly title?: TextDatum;
  readonly message?: TextDatum;
  readonly startTimestamp: number;
  /** Without it the message stays. */
  readonly endTimestamp?: number;
  /** An earlier end than the other one, or only what players are told. */
  readonly displayedEndTimestamp?: number;
  /** An address, or `Tileset:` and the id of a tile set. */
  readonly imageUrl?: string | ByLanguage | null;
  /** An `InboxMessageImageKey`. It goes before `imageUrl`. */
  readonly localImageKey?: ByLanguage;
  /** The edge of the picture, in points. */
  readonly imageSize?: number;
  /** Behind the picture. */
  readonly backgroundImageUrl?: ByLanguage;
  readonly showExpiry?: boolean;
  readonly showExpiryOverlay?: boolean;
  /** Before the time that is left. */
  readonly expiryPrefix?: TextDatum;
  readonly ctaText?: TextDatum;
  readonly ctaDeeplink?: string;
  /** A gift, by the name under which the server gives it. */
  readonly ctaReward?: string;
  /** A package that is for sale. */
  readonly ctaIap?: string;
  /** An `InboxMessageType`. */
  readonly msgType?: string;
  /** The players whom the message is for. */
  readonly prereqs?: Prerequisites;
}

const isTime = (value: unknown): boolean => Number.isFinite(value);
const isNothingOr = (isRight: (value: unknown) => boolean) => (value: unknown) =>
  (value ?? null) === null || isRight(value);
const isText = (value: unknown): boolean => typeof value === 'string';

/** What would break the list. All else only leaves its place in the message empty. */
const checks: Readonly<Partial<Record<keyof InboxMessageRecord, (value: unknown) => boolean>>> = {
  id: value => isText(value) && value !== '',
  startTimestamp: isTime,
  endTimestamp: isNothingOr(isTime),
  displayedEndTimestamp: isNothingOr(isTime),
  imageSize: isNothingOr(value => isTime(value) && (value as number) > 0),
  prereqs: isNothingOr(isObject),
  ctaDeeplink: isNothingOr(isText),
  ctaReward: isNothingOr(isText),
  ctaIap: isNothingOr(isText),
};

/** The message in a text from the server. Fails where there is none. */
export function readRecord(text: string): InboxMessageRecord {
  const record: unknown = JSON.parse(text);
  if (!isObject(record)) throw new TypeError('The text holds no record');
  for (const [key, isRight] of Object.entries(checks)) {
    if (!isRight(record[key])) throw new TypeError(`The message has no sound ${key}`);
  }
  return record as unknown as InboxMessageRecord;
}
