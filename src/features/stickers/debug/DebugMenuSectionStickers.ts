/*
 * Builds two debug menu sections, one for the board's sticker counters and cooldowns and one for
 * the inventory badge. The titles are plain strings made when a section is created, while the
 * press handlers act on the stores when tapped, so a title keeps its old number until the section
 * is built again.
 */
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { LocUtils } from '@/core/text/LocUtils';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';

/**
 * An empty text from the formatter becomes "0", so the title does not end in a bare label.
 */
const durationOf = (milliseconds: number): string => LocUtils.getStringFromTimeInterval(milliseconds) || '0';

/** When the board speaks of stickers. */
export class DebugMenuSectionStickers {
  static createSection(): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Stickers');
    const stickers = DependencyContainer.get(DomainStoreTypes.Stickers);
    const { movesPlayedWithSticker, movesUntilNextFtue, reminderPromptCurrentCooldown } = stickers;
    const pause = `cooldown: ${durationOf(reminderPromptCurrentCooldown)}`;
    const left = `timeUntilCooldownFinishes: ${durationOf(stickers.timeUntilReminderCooldownFinishes)}`;
    section.addCellModel({
      title: `Clear stickers moves (count: ${movesPlayedWithSticker})`,
      onPress: () => stickers.debugClearMovesPlayedWithSticker(),
    });
    section.addCellModel({
      title: `Reset move cooldown for FTUE (moves until next FTUE: ${movesUntilNextFtue})`,
      onPress: () => stickers.debugMakeNextMoveShowFtue(),
    });
    section.addCellModel({
      title: `Reset reminder prompt cooldown: (${pause}, ${left})`,
      onPress: () => stickers.debugClearCurrentReminderCooldown(),
    });
    return section;
  }
}

/** Stickers in the inventory. */
export class DebugMenuSectionStickersInventory {
  static createSection(): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Inventory');
    section.addCellModel({
      title: 'Reset Stickers Badge Count',
      // The store is looked up on the press, unlike in the section above, which fetches its store
      // while it is being built.
      onPress: () => DependencyContainer.get(ScreenStoreTypes.Stickers).updateInventoryStickersStatus(false),
    });
    return section;
  }
}
