import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';
import { GuildRolloverEvaluationSummary } from '../models/WeekSummary';

/** Shows how a week may end, with made-up rewards. */
export class DebugMenuSectionGuildsLeaderboard {
  static createSection(): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Guilds');
    for (const summary of Object.values(GuildRolloverEvaluationSummary)) {
      const onPress = () => DependencyContainer.get(ScreenStoreTypes.GuildsLeaderboard).handleEOWFlow(true, summary);
      section.addCellModel({ title: `End of Week: ${summary}`, onPress });
    }
    return section;
  }
}
