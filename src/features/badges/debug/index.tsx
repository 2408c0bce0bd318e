/*
 * Gives developers two tools for badges: a completion dialog with a made-up badge, registered as
 * soon as this module is loaded, and a menu section that makes badges count as new again.
 */
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';
import { debugDialogs } from '@/debug/tools/debugDialogs';
import { BadgeModel } from '../models/BadgeModel';
import { BadgeType } from '../models/BadgeType';
import { BadgeCompletionDialog } from '../parts';

const sample = new BadgeModel();
sample.update({
  badge_id: 591,
  image_name: 'Badge_20191202_Day_of_Persons_with_Disabilities',
  title: 'Test Badge',
  type: BadgeType.FlashEventChallenge,
});

debugDialogs.register({
  name: 'Badge Completion',
  dialog: () => <BadgeCompletionDialog badge={sample} />,
  isMultiStep: true,
});

/** Joins what else the inventory lets developers do. */
export class DebugMenuSectionBadges {
  static createSection(): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Inventory');
    section.addCellModel({
      title: 'Reset Badge Case Badge Count',
      // This sets both dates to 0, but InventoryNewSince still applies, so badges awarded up to
      // then stay old.
      onPress: () => DependencyContainer.get(ScreenStoreTypes.BadgeCase).resetDialogShownDate(),
    });
    return section;
  }
}
