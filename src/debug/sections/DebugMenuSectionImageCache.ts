import { nativeModule } from '@/core/native/nativeModule';
import { DebugMenuItemModel } from '../menu/DebugMenuItemModel';
import type { RNImageCache } from '../tools/RNImageCache';

/** Lets pictures come from the network again. */
export class DebugMenuSectionImageCache {
  static createSection(): DebugMenuItemModel {
    const cache = nativeModule<RNImageCache>('RNImageCache');
    const section = new DebugMenuItemModel('Image Cache');
    section.addCellModel({ title: 'Clear memory cache', onPress: () => void cache?.clearMemoryCache?.() });
    section.addCellModel({ title: 'Clear disk cache', onPress: () => void cache?.clearDiskCache?.() });
    return section;
  }
}
