/*
 * Answers requests to empty the picture caches: for the memory with a note alone, for the disk by
 * clearing the files that the file system bridge also uses.
 */
import type { RNImageCache } from '@/debug/sections/DebugMenuSectionImageCache';
import { noteOnDevice } from '../device/DeviceChannel';
import { deviceFiles } from '../device/deviceFiles';

// The browser's own cache is out of reach.
const imageCache: RNImageCache = {
  clearMemoryCache: async () => noteOnDevice('The memory holds no pictures any more'),
  async clearDiskCache() {
    // Counted before the clearing, after which it would be zero.
    noteOnDevice(`The disk holds no pictures any more: ${deviceFiles.size} are gone`);
    deviceFiles.clear();
  },
};

export default imageCache;
