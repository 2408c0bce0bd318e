/*
 * Builds the debug menu's section for profile frames: two lines that tell whether a feature is on,
 * then entries that open the info screen, reset the badge count or change where frame pictures
 * come from. Apart from the navigation, the entries act on the ProfileFrames store from the
 * container.
 */
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import type { DebugMenuStores } from '@/debug/DebugMenuStores';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';

const stateOf = (isEnabled: boolean) => (isEnabled ? 'Enabled' : 'Disabled');

/** Profile frames in the inventory, and where their pictures come from. */
export class DebugMenuSectionProfileFrames {
  static createSection({ navigationService }: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Inventory');
    const frames = DependencyContainer.get(ScreenStoreTypes.ProfileFrames);
    // Read once while the section is built, so the titles keep the state of that moment.
    const { isProfileFrameAchievementsEnabled, isProfileFrameSeasonPassEnabled } = frames;
    section.addCellModel({
      title: `Profile Frames 2.0 - Achievement Rewards is ${stateOf(isProfileFrameAchievementsEnabled)}`,
    });
    section.addCellModel({ title: `Profile Frames 2.0 - Season Pass is ${stateOf(isProfileFrameSeasonPassEnabled)}` });
    section.addCellModel({
      title: 'Profile Frames: How it works',
      onPress: () => navigationService.navigate({ routeName: NavigationRouteName.ProfileFramesInfo }),
    });
    section.addCellModel({
      title: 'Reset Profile Frames Badge Count',
      // Called on the store itself, whereas the picture entries below pass its methods as bare
      // functions, which must work without their object.
      onPress: () => frames.unmarkPackagesAsSeen(),
    });
    section.addCellModel({
      title: 'Show New Profile Frames 100x100',
      onPress: frames.debugSetProfileFrameBaseUrlOverrideToSize100,
    });
    section.addCellModel({
      title: 'Show New Profile Frames 110x110',
      onPress: frames.debugSetProfileFrameBaseUrlOverrideToSize110,
    });
    section.addCellModel({
      title: 'Show Legacy Profile Frames 100x100',
      onPress: frames.debugClearProfileFrameBaseUrlOverride,
    });
    return section;
  }
}
