/**
 * Takes from Node what the phones' engine lacks or does otherwise, so that unit tests and `npm run device` find what
 * would fail there. Runs before the code under test.
 */
const remove = (owner: object, ...names: string[]): void => names.forEach(name => Reflect.deleteProperty(owner, name));

remove(globalThis, 'Temporal', 'SharedArrayBuffer', 'Float16Array');
remove(globalThis, 'SuppressedError', 'DisposableStack', 'AsyncDisposableStack');
remove(Intl, 'PluralRules', 'RelativeTimeFormat', 'ListFormat', 'DisplayNames', 'Segmenter', 'Locale');
remove(Intl, 'DurationFormat', 'supportedValuesOf');
remove(Array, 'fromAsync');
remove(RegExp, 'escape');
remove(Math, 'f16round');
remove(Uint8Array, 'fromHex', 'fromBase64');
remove(Uint8Array.prototype, 'toHex', 'toBase64');
remove(Map.prototype, 'getOrInsert', 'getOrInsertComputed');
remove(Object.getPrototypeOf(Uint8Array.prototype) as object, 'toSorted');

/** Matches of `matchAll` have no named groups. */
const matchAll = Reflect.get(String.prototype, 'matchAll') as (
  this: string,
  pattern: RegExp,
) => Iterable<RegExpMatchArray>;
String.prototype.matchAll = function* (this: string, pattern: RegExp) {
  for (const match of matchAll.call(this, pattern)) {
    match.groups = undefined;
    yield match;
  }
} as typeof String.prototype.matchAll;

/** Dates are read as ISO 8601 or as `Date` itself writes them, and no others. */
const refused = /^\d{1,4}\/|^[A-Z][a-z]{2,8}\.? \d{1,2},? \d{4}$|^\d{1,2} [A-Z]|^\d{4}-\d\d-\d\d \d\d:\d\d(:\d\d)? \S/;
const RealDate = Date;
const { parse } = RealDate;
RealDate.parse = text => (refused.test(text) ? Number.NaN : parse(text));

const construct = (target: DateConstructor, args: unknown[], as: Function): object =>
  Reflect.construct(target, args.length === 1 && typeof args[0] === 'string' ? [RealDate.parse(args[0])] : args, as);
globalThis.Date = new Proxy(RealDate, { construct });
RealDate.prototype.constructor = globalThis.Date;

export {};
