import { AppInfoService } from '@/core/build/AppInfoService';
import { isAndroid } from '@/core/build/isAndroid';
import { nativeModule } from '@/core/native/nativeModule';
import { DebugMenuItemModel } from '../menu/DebugMenuItemModel';
import type { RNAppBridgeForDebugging } from '../tools/RNAppBridgeForDebugging';

/** The icons that one edition has on one platform, by the names under which the native part knows them. */
const icons = {
  'Switch Icon to Primary': null,
  'Switch Icon to Alternate Variant A': 'app_icon.alternate_a',
  'Switch Icon to Alternate Variant B': 'app_icon.alternate_b',
} as const;

/** Changes the app's icon on the home screen. */
export class DebugMenuSectionAppIcon {
  static createSection(): DebugMenuItemModel {
    const section = new DebugMenuItemModel('App Icon');
    section.addCellModel({
      title: 'Only supported on iOS Lorimo 3',
      body: 'This menu will be empty otherwise',
      priority: 1,
    });
    if (isAndroid() || !AppInfoService.isLorimo3()) return section;
    for (const [title, icon] of Object.entries(icons)) {
      const onPress = () => nativeModule<RNAppBridgeForDebugging>('RNAppBridge')?.switchiOSAppIcon?.(icon);
      section.addCellModel({ title, onPress });
    }
    return section;
  }
}
