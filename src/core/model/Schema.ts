import type { PropSchema } from 'serializr';
import { isObject } from '../utils/isObject';

/** What one restore knows: the stores handed to it (`args`) and, for references, the records read so far. */
export type ReadContext = Parameters<PropSchema['deserializer']>[2];

/** Answers the value that `json` stands for, or throws. `current` is what the field holds. */
export type Read = (json: unknown, context: ReadContext, current?: unknown) => unknown;

/**
 * How a value becomes JSON and back. The mapper reads through callbacks, since a reference may resolve late; a schema
 * that can answer at once also has `read`, which costs a fraction.
 */
export interface Schema extends PropSchema {
  readonly read?: Read;
  /** What a record makes of a value from a server; `SKIP` leaves the field as it is. */
  readonly take?: (received: unknown) => unknown;
}

/** A schema that answers at once. */
export const immediate = (serializer: Schema['serializer'], read: Read): Schema & { readonly read: Read } => ({
  serializer,
  read,
  deserializer(json, done, context, current) {
    let value: unknown;
    try {
      value = read(json, context, current);
    } catch (error) {
      done(error);
      return;
    }
    done(undefined, value);
  },
});

const plain = (value: unknown): unknown => {
  if (value !== null && (typeof value === 'object' || typeof value === 'function')) {
    throw new TypeError('Expected a plain value');
  }
  return value;
};

const plainSchema = immediate(plain, plain);

/** A text, a number, a boolean or nothing. */
export const primitive = (): Schema => plainSchema;

export const kindOf = (value: unknown): string => {
  if (Array.isArray(value)) return 'list';
  return isObject(value) ? 'object' : typeof value;
};

/** Servers send switches in three forms. */
const flags = new Map<unknown, boolean>([
  ['1', true],
  ['true', true],
  [1, true],
  ['0', false],
  ['false', false],
  [0, false],
]);

/** The same value in the kind that a field has: servers send numbers as texts, too. */
export function inKind(received: unknown, kind: string): unknown {
  if (kind === 'boolean') return flags.get(received) ?? received;
  const isNumber = kind === 'number' && typeof received === 'string' && received.trim() !== '';
  return isNumber && Number.isFinite(Number(received)) ? Number(received) : received;
}
