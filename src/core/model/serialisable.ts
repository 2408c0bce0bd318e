import type { InjectableBase } from '../container/InjectableBase';
import type { Json } from './mapping';
import { primitive, type Schema } from './Schema';

/** A list of records of which the server doesn't have all, as they are stored. */
export interface RecordCopies {
  /** The member that tells them apart. */
  readonly id: string;
  /** What the server doesn't have of a record; nothing where it has the record itself. */
  readonly onlyHere?: (record: Json) => Json | undefined;
  /** What this device has noted on a record of the server's, for the next one with the same id. */
  readonly marks?: (record: Json) => Json;
}

/** How a store's field is kept on the device. */
interface StorageOptions {
  /** Kept in the device's secure store: tokens and credentials. */
  readonly secret?: boolean;
  /** Belongs to the device, not to the player: the next player finds it as it is. */
  readonly deviceOwned?: boolean;
  /** The server has it, too: it may be fetched anew. A `proof` changes once the server has told of the whole store. */
  readonly serverCopy?: true | 'proof' | RecordCopies;
}

export interface Field extends StorageOptions {
  readonly name: string;
  /** The member's name in JSON: the field's own, or the one given by `alias`. */
  readonly jsonName: string;
  readonly schema: Schema;
}

type FieldContext<Owner> = ClassAccessorDecoratorContext<Owner> | ClassFieldDecoratorContext<Owner>;
type FieldDecorator<Owner> = (target: unknown, context: FieldContext<Owner>) => void;

const kFields = Symbol('fields');
type Metadata = { [kFields]?: readonly Field[] };

/**
 * Makes a field part of its object's JSON: `@serialisable(list(object(Move))) @observable accessor moves: Move[] = []`.
 * Without a schema the value is plain. Only stores have a place for secrets, so only they take options.
 */
export function serialisable(schema?: Schema, options?: Omit<StorageOptions, 'secret'>): FieldDecorator<object>;
export function serialisable(schema: Schema | undefined, options: StorageOptions): FieldDecorator<InjectableBase>;
export function serialisable(schema = primitive(), options?: StorageOptions): FieldDecorator<object> {
  return (_target, context) => {
    const name = String(context.name);
    // A class's metadata inherits from its parent's: a subclass begins with all fields of its parent.
    const metadata = context.metadata as Metadata;
    const others = metadata[kFields]?.filter(field => field.name !== name) ?? [];
    metadata[kFields] = [...others, { ...options, name, jsonName: schema.jsonname ?? name, schema }];
  };
}

/** Marks a store whose persisted fields all belong to the device: `@deviceOwned class InstallStore`. */
export const deviceOwned = (_Class: Function, context: ClassDecoratorContext): void => {
  const metadata = context.metadata as Metadata;
  metadata[kFields] = (metadata[kFields] ?? []).map(field => ({ ...field, deviceOwned: true }));
};

/** Compilers agree on this stand-in where a runtime lacks `Symbol.metadata`. */
const kMetadata: typeof Symbol.metadata = Symbol.metadata ?? Symbol.for('Symbol.metadata');

/** The serialisable fields of a class, its parents' among them; none for a class without any. */
export const fieldsOf = (Class: object | undefined): readonly Field[] =>
  (Class as { [kMetadata]?: Metadata } | undefined)?.[kMetadata]?.[kFields] ?? [];
