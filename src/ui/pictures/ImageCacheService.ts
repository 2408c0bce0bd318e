import { inject, ServiceTypes } from '@/core/container';
import { safeText } from '@/core/logging/safeText';
import { nativeModule } from '@/core/native/nativeModule';
import type { RNFileSystem } from '@/core/native/RNFileSystem';
import { sha1Hex } from '@/net/request/sha1Hex';

const kMostLetters = 60;

/**
 * The name under which a remote file is kept: a digest of its address, then the end of its path in harmless letters, as
 * players of videos go by it. Keys that grant access are no part of the name, so that a new one finds the old file.
 */
function cacheFileName(url: string): string {
  const withoutKeys = url.replaceAll(/([?&])access_token=[^&#]*&?/g, '$1');
  const [path = ''] = url.split(/[?#]/);
  const end = path.slice(path.lastIndexOf('/') + 1).replaceAll(/[^\w.-]+/g, '_');
  return `${sha1Hex(withoutKeys)}-${end.slice(-kMostLetters)}`;
}

const kTag = 'ImageCacheService';
const kFolder = 'com.vantrel.Lorimo3';

/** Keeps remote files on the device. A file has its name only once it is whole. */
export class ImageCacheService {
  private readonly fileSystem = nativeModule<RNFileSystem>('RNFileSystem') as RNFileSystem | undefined;
  private readonly folder = `${this.fileSystem?.cachesDirectory}/${kFolder}`;
  private readonly whenFolderExists = this.fileSystem?.makeDirectory(this.folder).catch(() => {});
  private readonly inProgressDownloads = new Map<string, Promise<string | null>>();
  private lastPart = 0;

  constructor(private readonly loggingService = inject(ServiceTypes.Logging)) {}

  /** Where the file of that address lies on the device; null when it cannot be had. */
  getUriForUrl(url: string): Promise<string | null> {
    const running = this.inProgressDownloads.get(url);
    if (running) return running;
    const begun = this.findOrDownload(url).finally(() => this.inProgressDownloads.delete(url));
    this.inProgressDownloads.set(url, begun);
    return begun;
  }

  /** Fetches the file, also where another of that name is kept, and reads it. */
  async getBase64DataForUrl(url: string, cacheKey = url): Promise<string> {
    return this.files().readBase64(await this.download(url, cacheKey));
  }

  private async findOrDownload(url: string): Promise<string | null> {
    const path = this.pathOf(url);
    if (await this.fileSystem?.exists(path)) return path;
    try {
      return await this.download(url, url);
    } catch (error) {
      // The address may hold a key.
      this.loggingService.info(kTag, safeText(`Failed to load image ${url}, ${String(error)}`));
      return null;
    }
  }

  /** Into a file of its own first: what breaks off, or is an error page, never passes for the picture. */
  private async download(url: string, name: string): Promise<string> {
    const files = this.files();
    await this.whenFolderExists;
    const path = this.pathOf(name);
    const part = `${path}.${++this.lastPart}.part`;
    try {
      const status = await files.download(url, part);
      if (status !== 200) throw new Error(`The server answered ${status}`);
      await files.move(part, path);
      return path;
    } catch (error) {
      await files.remove(part).catch(() => {});
      throw error;
    }
  }

  private pathOf = (name: string): string => `${this.folder}/${cacheFileName(name)}`;

  private files(): RNFileSystem {
    if (!this.fileSystem) throw new Error('This build keeps no files');
    return this.fileSystem;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    ImageCacheService: ImageCacheService;
  }
}
