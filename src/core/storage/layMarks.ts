import { intercept, type ObservableMap } from 'mobx';
import { updateFromJson, type Json } from '../model/mapping';
import { piecemeal } from '../model/misfits';
import { ignore } from './StorageQueue';

/** Lays marks, which are kept by id, on each record as it comes. Answers how to stop. */
export const layMarks = (records: ObservableMap<unknown, object>, marks: Map<string, Json>): (() => void) =>
  intercept(records, change => {
    const id = String(change.name);
    if (change.type === 'add') mark(Object(change.newValue) as object, marks.get(id) ?? {});
    marks.delete(id);
    return change;
  });

/** Those in a list belong to the record's parts at the same places. */
function mark(record: object, marks: Json): void {
  for (const [name, value] of Object.entries(marks)) {
    const parts = (record as Json)[name];
    if (Array.isArray(value) && Array.isArray(parts)) {
      for (const [index, part] of (parts as object[]).entries()) mark(part, Object(value[index]) as Json);
    } else piecemeal(ignore, () => updateFromJson(record, { [name]: value }));
  }
}
