/*
 * Builds a section of the debug menu with one text entry for each current challenge of the event
 * store. The entries are made when createSection runs, so they show progress and goal as of that
 * moment and do not follow later changes.
 */
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';
import type { CasualGameEvent } from '../models/CasualGameEvent';

/** How far the player is in each event. */
export class DebugMenuSectionCasualGameEvent {
  static createSection(): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Casual Game Event');
    for (const event of DependencyContainer.get(DomainStoreTypes.CasualGameEvent).currentChallenges)
      this.addChallengeInfoEntry(section, event);
    return section;
  }

  private static addChallengeInfoEntry(section: DebugMenuItemModel, event: CasualGameEvent): void {
    const { challengeModel, goal, progress } = event;
    section.addCellModel({ title: challengeModel.name, body: `progress: ${progress} goal: ${goal}` });
  }
}
