const isRecord = (value: unknown): value is object =>
  typeof value === 'object' && value !== null && (value as object).toString === Object.prototype.toString;

/** The value's own text, or JSON for a record, which has none; the fallback where making it throws. */
export function tryStringify(value: unknown): string | null;
export function tryStringify<Fallback>(value: unknown, fallback: Fallback): string | Fallback;
export function tryStringify(value: unknown, fallback: unknown = null): unknown {
  if (value == null) return '';
  try {
    // oxlint-disable-next-line typescript/no-base-to-string -- records are told apart above
    return isRecord(value) ? JSON.stringify(value) : String(value);
  } catch {
    return fallback;
  }
}
