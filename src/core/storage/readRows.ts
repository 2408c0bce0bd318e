import type { AsyncStorage } from '@react-native-async-storage/async-storage';

type Texts = Readonly<Record<string, string | null>>;

/**
 * What is stored under the keys. One row that cannot be read makes a common call fail: each is then read alone, and what
 * fails again is missing. Fails where nothing can be read.
 */
export async function readRows(storage: AsyncStorage, keys: readonly string[]): Promise<Texts> {
  try {
    return await storage.getMany([...keys]);
  } catch (error) {
    const rows = await Promise.all(keys.map(key => readRow(storage, key)));
    const found = rows.filter(row => row !== undefined);
    if (found.length === 0) throw error;
    return Object.fromEntries(found);
  }
}

async function readRow(storage: AsyncStorage, key: string): Promise<readonly [string, string | null] | undefined> {
  try {
    return [key, await storage.getItem(key)];
  } catch {
    return undefined;
  }
}
