import { inject } from '../container/inject';
import { ServiceTypes } from '../container/ServiceTypes';
import { nativeModule } from '../native/nativeModule';
import { jsonOrText } from '../utils/jsonOrText';
import { mergeJson } from './mergeJson';
import { Patience } from './patience';

/** The device's keychain: encrypted, and part of no backup. */
export interface RNSecureStorage {
  /** Null for a missing key. */
  get(key: string): Promise<string | null>;
  set(key: string, value: string): Promise<void>;
  remove(key: string): Promise<void>;
  clear(): Promise<void>;
}

/**
 * Keeps tokens and credentials out of plain storage. A store marks such fields `secret` and never calls this itself.
 * Without the native module secrets live as long as the app runs.
 */
export class SecureStorageService {
  /** The keychain was locked perhaps: it may still hold what the app does not know. */
  private readonly unread = new Set<string>();
  private readonly patience = new Patience();

  constructor(private readonly loggingService = inject(ServiceTypes.Logging)) {}

  /** The value under `key`; null when there is none or it cannot be read. */
  async get(key: string): Promise<unknown> {
    try {
      return jsonOrText(await this.patience.with(async () => this.keychain.get?.(key)));
    } catch (error) {
      this.loggingService.error('SecureStorageService get', error);
      this.unread.add(key);
      return null;
    }
  }

  async set(key: string, value: unknown): Promise<void> {
    const kept = this.unread.has(key) ? await this.get(key) : null;
    await this.keychain.set?.(key, JSON.stringify(kept === null ? value : mergeJson(kept, value)));
  }

  async remove(key: string): Promise<void> {
    await this.keychain.remove?.(key);
    this.unread.delete(key);
  }

  async clear(): Promise<void> {
    await this.keychain.clear?.();
    this.unread.clear();
  }

  private get keychain(): Partial<RNSecureStorage> {
    return nativeModule<RNSecureStorage>('RNSecureStorage') ?? {};
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    SecureStorageService: SecureStorageService;
  }
}
