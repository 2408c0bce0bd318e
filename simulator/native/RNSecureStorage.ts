import type { RNSecureStorage } from '@/core/storage/SecureStorageService';
import { deviceStorage } from '../device/deviceStorage';

type Entries = Record<string, string>;

/** The keychain is one text of the device, in the clear: it holds nothing but the simulator's own players. */
export const readKeychain = (): Entries => JSON.parse(deviceStorage.get('keychain') ?? '{}') as Entries;
const write = (entries: Entries): void => deviceStorage.set('keychain', JSON.stringify(entries));

const secureStorage: RNSecureStorage = {
  get: async key => readKeychain()[key] ?? null,
  set: async (key, value) => write({ ...readKeychain(), [key]: value }),
  async remove(key) {
    const { [key]: _removed, ...rest } = readKeychain();
    write(rest);
  },
  clear: async () => write({}),
};

export default secureStorage;
