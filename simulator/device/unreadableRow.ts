import { deviceStorage } from './deviceStorage';

/** Where the panel names a row of the app's storage that can't be read. */
export const kUnreadableRow = 'unreadableRow';

type Call = (this: IDBObjectStore, ...values: unknown[]) => unknown;

/** Has reading that row fail until the app writes it anew or removes it. Call before anything is read. */
export function damageRow(): void {
  const rows = IDBObjectStore.prototype as unknown as Record<string, Call>;
  for (const method of ['get', 'put', 'delete']) {
    const call = rows[method]!;
    rows[method] = function (...values) {
      const key = values.at(-1);
      if (key === deviceStorage.get(kUnreadableRow)) {
        if (method === 'get') throw new Error(`Row ${String(key)} can't be read`);
        deviceStorage.remove(kUnreadableRow);
      }
      return call.apply(this, values);
    };
  }
}
