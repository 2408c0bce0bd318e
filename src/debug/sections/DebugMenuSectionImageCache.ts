import { nativeModule } from '@/core/native/nativeModule';
import { DebugMenuItemModel } from '../menu/DebugMenuItemModel';

/** The pictures that the native part keeps for the app. */
export interface RNImageCache {
  clearMemoryCache(): Promise<void>;
  /** Files go, folders stay. */
  clearDiskCache(): Promise<void>;
}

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
