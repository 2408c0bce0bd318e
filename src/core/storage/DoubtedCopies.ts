import { isObservableMap } from 'mobx';
import { toJson, type Json } from '../model/mapping';
import { piecemeal } from '../model/misfits';
import type { Field, RecordCopies } from '../model/serialisable';
import { recordsOf } from '../utils/isObject';
import { layMarks } from './layMarks';
import { ignore } from './StorageQueue';

type Copies = RecordCopies & Required<Pick<RecordCopies, 'onlyHere'>>;

/** For a list in which the device has records of its own, too. */
const mixedCopies = ({ serverCopy }: Field): Copies | undefined =>
  typeof serverCopy === 'object' && serverCopy.onlyHere ? (serverCopy as Copies) : undefined;

const records = (list: unknown): readonly Json[] => recordsOf(list as readonly Json[]);

/**
 * What a row holds of the server's records, where that may be damaged. The store begins without them, and the row keeps
 * them until the server has told of others. Marks of this device alone are laid on the new records.
 */
export class DoubtedCopies {
  private readonly fields: readonly Field[];
  /** The server's records with which the store has begun: once there are others, the server has told. */
  private beginning = '';
  /** The row still holds the old ones. */
  private areKept = true;
  private readonly disposers: (() => void)[] = [];

  constructor(
    fields: readonly Field[],
    private readonly stored: Json,
    private readonly onAnswer: () => void,
  ) {
    this.fields = fields.filter(({ jsonName, serverCopy }) => serverCopy && stored[jsonName] !== undefined);
  }

  /** There is nothing to fetch anew. */
  get isEmpty(): boolean {
    return this.fields.length === 0;
  }

  /** What the store begins with. */
  get own(): Json {
    const own = { ...this.stored };
    for (const field of this.fields) {
      const copies = mixedCopies(field);
      if (copies) own[field.jsonName] = records(own[field.jsonName]).flatMap(record => copies.onlyHere(record) ?? []);
      else delete own[field.jsonName];
    }
    return own;
  }

  /** The store has been restored. */
  follow(store: object): void {
    this.beginning = this.copiesIn(piecemeal(ignore, () => toJson(store)));
    for (const { jsonName, name, serverCopy } of this.fields) {
      const held = (store as Json)[name];
      if (typeof serverCopy === 'object' && serverCopy.marks && isObservableMap(held)) {
        this.disposers.push(layMarks(held, marksOf(this.stored[jsonName], serverCopy)));
      }
    }
  }

  /** Its player leaves. */
  forget(): void {
    this.areKept = false;
    for (const dispose of this.disposers) dispose();
  }

  /** What the row is to hold. */
  complete(json: Json): Json {
    if (this.areKept && this.copiesIn(json) !== this.beginning) {
      this.areKept = false;
      this.onAnswer();
    }
    if (!this.areKept) return json;
    const kept = this.fields.map(field => {
      const { jsonName } = field;
      const old = this.stored[jsonName];
      const copies = mixedCopies(field);
      return [jsonName, copies ? joined(records(json[jsonName]), records(old), copies) : old];
    });
    return { ...json, ...Object.fromEntries(kept) };
  }

  /** The fields whose change shows that the server has answered. */
  private get telling(): readonly Field[] {
    const proofs = this.fields.filter(({ serverCopy }) => serverCopy === 'proof');
    if (proofs.length > 0) return proofs;
    const mixed = this.fields.filter(mixedCopies);
    return mixed.length > 0 ? mixed : this.fields;
  }

  private copiesIn(json: Json): string {
    return JSON.stringify(
      this.telling.map(field => {
        const copies = mixedCopies(field);
        const value = json[field.jsonName];
        return copies ? records(value).filter(record => copies.onlyHere(record) !== record) : value;
      }),
    );
  }
}

/** The store's records with what the server has of them, and those that only the server has. */
function joined(held: readonly Json[], stored: readonly Json[], { id, onlyHere }: Copies): readonly Json[] {
  const others = new Map(stored.map(record => [record[id], record]));
  const completed = held.map(record => {
    const old = others.get(record[id]) ?? {};
    others.delete(record[id]);
    const own = onlyHere(old);
    return { ...record, ...Object.fromEntries(Object.entries(old).filter(([name, value]) => own?.[name] !== value)) };
  });
  return [...completed, ...[...others.values()].filter(record => !onlyHere(record))];
}

const marksOf = (list: unknown, { id, marks }: RecordCopies): Map<string, Json> =>
  new Map(records(list).map(record => [String(record[id]), marks!(record)]));
