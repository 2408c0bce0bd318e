/*
 * Adds a section to the debug menu whose entries act on the shared goal's stores. Three of them
 * reset something through the screen store; the last flips a flag on the domain store.
 */
import { runInAction } from 'mobx';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';

/** Forgets what the player has been shown of the club's goal, and keeps its claims on this device. */
export class DebugMenuSectionGuildsSharedGoals {
  static createSection(): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Guilds');
    // Looked up at each press, so building the menu doesn't ask for the screen store.
    const screens = () => DependencyContainer.get(ScreenStoreTypes.GuildsSharedGoals);
    const store = DependencyContainer.get(DomainStoreTypes.GuildsSharedGoals);
    const add = (title: string, onPress: () => unknown) => section.addCellModel({ title, onPress });
    add('Shared Goal: Reset Unlock Animation', () => screens().resetSharedGoalUnlockAnimation());
    add('Shared Goal: Reset Introduction', () => screens().resetSharedGoalsInlineNotif());
    add('Shared Goal: Reset Locked Reward Tooltip', () => screens().resetSeenSharedGoalLockedRewardTooltip());
    // The title is built once with the section and keeps the first value; presses flip the flag
    // but not this text.
    add(`Shared Goal: Toggle Claims on This Device (initial: ${store.isDebugModeEnabled})`, () =>
      runInAction(() => (store.isDebugModeEnabled = !store.isDebugModeEnabled)),
    );
    return section;
  }
}
