import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';

/** Stands among what developers can do about the suggestions after a move. */
export class DebugMenuSectionSeasonBanner {
  static createSection(): DebugMenuItemModel {
    const section = new DebugMenuItemModel('After Turn');
    section.addCellModel({
      title: 'Reset Premium Banner Visibility',
      onPress: () =>
        DependencyContainer.get(ScreenStoreTypes.SeasonPass).afterTurnOffer.debugResetAtuxBannerVisibility(),
    });
    return section;
  }
}
