import { NativeModules } from 'react-native';
import { beforeEach, expect, it, vi } from 'vitest';
import type { LoggingService } from '@/core/logging/LoggingService';
import type { RNFileSystem } from '@/core/native/RNFileSystem';
import { ImageCacheService } from './ImageCacheService';

/** A device whose files hold the addresses they came from. */
const files = new Map<string, string>();
const download = vi.fn<RNFileSystem['download']>();
const fileSystem: RNFileSystem = {
  cachesDirectory: '/caches',
  makeDirectory: async () => {},
  exists: async path => files.has(path),
  download,
  async move(from, to) {
    files.set(to, files.get(from)!);
    files.delete(from);
  },
  remove: async path => void files.delete(path),
  readBase64: async path => btoa(files.get(path)!),
};
(NativeModules as Record<string, object>)['RNFileSystem'] = fileSystem;

const info = vi.fn();
const service = () => new ImageCacheService({ info } as Partial<LoggingService> as LoggingService);
const url = 'https://cdn.example/tiers/gold badge.mp4?v=../../2';

beforeEach(() => {
  files.clear();
  info.mockClear();
  download.mockReset().mockImplementation(async (from, path) => {
    files.set(path, from);
    return 200;
  });
});

it('downloads an address once, for all who ask and for later', async () => {
  const cache = service();
  const paths = await Promise.all([1, 2, 3].map(() => cache.getUriForUrl(url)));
  expect(new Set([...paths, await service().getUriForUrl(url)]).size).toBe(1);
  expect(paths[0]).toMatch(/^\/caches\/com\.vantrel\.Lorimo3\/[\da-f]{40}-gold_badge\.mp4$/);
  expect(download).toHaveBeenCalledOnce();
  await expect(cache.getBase64DataForUrl(url)).resolves.toBe(btoa(url));
});

it.each([
  ['an error page', async () => 503],
  ['a line that breaks', () => Promise.reject(new Error('broken'))],
])('keeps nothing of %s, and tries again', async (_what, fail) => {
  download.mockImplementationOnce(async (from, path) => {
    files.set(path, from);
    return fail();
  });
  const cache = service();
  expect(await cache.getUriForUrl(url)).toBeNull();
  expect([...files]).toEqual([]);
  expect(info).toHaveBeenCalledOnce();
  expect(await cache.getUriForUrl(url)).not.toBeNull();
  download.mockImplementationOnce(fail);
  await expect(cache.getBase64DataForUrl(url, 'badge')).rejects.toThrow();
});

it('keeps the key to a picture out of the log', async () => {
  download.mockImplementation(from => Promise.reject(new Error(`No answer from ${from}`)));
  await service().getUriForUrl('https://p.example/1?access_token=s3cret|7&width=64');
  expect(info.mock.calls.flat().join()).toMatch(/^ImageCacheService,Failed to load image .*width=64/);
  expect(info.mock.calls.flat().join()).not.toContain('s3cret');
});

it('finds a file again when the key to it has changed', async () => {
  const paths = ['a', 'b'].map(key => service().getUriForUrl(`https://p.example/1?access_token=${key}&width=64`));
  expect(new Set(await Promise.all(paths)).size).toBe(1);
});
