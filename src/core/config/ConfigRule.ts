import type { LoggingService } from '../logging/LoggingService';
import { isObject } from '../utils/isObject';

/** How one configuration key begins and how it reads what the server sends for it. */
export interface ConfigRule<Value = unknown> {
  /** In force until the server has sent something else. */
  readonly initial: Value;
  /** Nothing for what makes no sense. `current` is the value in force. */
  read(received: unknown, current: Value, loggingService: LoggingService): Value | undefined;
}

/** Servers send numbers as texts, too. */
export const readNumber = (received: unknown): number | undefined => {
  if (received === null) return 0;
  const text = String(received).trim();
  return text !== '' && Number.isFinite(Number(text)) ? Number(text) : undefined;
};
const readBoolean = (received: unknown) => String(received).toLowerCase() === 'true';
const readText = (received: unknown) => (typeof received === 'object' ? undefined : String(received));
const readList = (received: unknown) => (Array.isArray(received) ? (received as unknown[]) : undefined);
const readObject = (received: unknown) => (isObject(received) ? received : undefined);

const readerOf = (initial: unknown): ConfigRule['read'] => {
  if (typeof initial === 'number') return readNumber;
  if (typeof initial === 'boolean') return readBoolean;
  if (typeof initial === 'string') return readText;
  return Array.isArray(initial) ? readList : readObject;
};

const isRule = (value: unknown): value is ConfigRule => typeof (value as ConfigRule | null)?.read === 'function';

/** A plain default tells by its type how its key is read. */
export const ruleOf = (value: unknown): ConfigRule =>
  isRule(value) ? value : { initial: value, read: readerOf(value) };

/** A number that drives a timer, a batch or a count: whatever the server sends, it stays within bounds. */
export const clamped = (initial: number, min: number, max = Number.MAX_SAFE_INTEGER): ConfigRule<number> => ({
  initial,
  read(received) {
    const number = readNumber(received);
    return number === undefined ? undefined : Math.min(Math.max(number, min), max);
  },
});
