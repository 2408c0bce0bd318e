/*
 * Keeps files as entries of one map from path to content, which is why making a directory has
 * nothing to do.
 */
import type { RNFileSystem } from '@/core/native/RNFileSystem';
import { deviceFiles, readFile, saveAnswer } from '../device/deviceFiles';

const fileSystem: RNFileSystem = {
  cachesDirectory: 'file:///device/caches',
  makeDirectory: async () => {},
  exists: async path => deviceFiles.has(path),
  async download(url, path) {
    const response = await fetch(url);
    await saveAnswer(response, path);
    // A failing status such as 404 is returned, not thrown: the caller has to look at it.
    return response.status;
  },
  async move(from, to) {
    deviceFiles.set(to, readFile(from));
    deviceFiles.delete(from);
  },
  remove: async path => void deviceFiles.delete(path),
  readBase64: async path => readFile(path).split(',')[1] ?? '',
};

export default fileSystem;
