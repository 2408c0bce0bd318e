import { observer } from 'mobx-react-lite';
import { GameCreateType } from '@/core/bridge/GameCreateType';
import type { DebugMenuStores } from '@/debug/DebugMenuStores';
import { DebugMenuChecklistCell } from '@/debug/menu/DebugMenuChecklistCell';
import { DebugMenuHorizontalMapCell } from '@/debug/menu/DebugMenuHorizontalMapCell';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';
import { UserGroup } from '@/features/players';
import { MatchOfTheDayRewardDialog } from '../MatchOfTheDayRewardDialog';

/** The opponent whom the player is proposed, and why their reward does or does not come. */
export class DebugMenuSectionMatchOfTheDay {
  static createSection(stores: DebugMenuStores): DebugMenuItemModel {
    const { dialogUIStore, matchOfTheDayStore, matchOfTheDayUIStore, userGameUIStore, userStore } = stores;
    const section = new DebugMenuItemModel('Match of the Day');
    const { user, usingPracticePartnerAsMOTD } = matchOfTheDayStore;
    const rows = new Map<string, unknown>([
      ['Reward Surfacing Criteria?', matchOfTheDayUIStore.shouldShowRewardDialog],
      ['User', `${user?.displayName ?? ''} plid ${user?.vantrel_account_id ?? ''}`],
      ['Practice Partner MOTD', usingPracticePartnerAsMOTD],
    ]);
    const info = 'Match of the Day Info';
    section.addCell(Object.assign(() => <DebugMenuHorizontalMapCell title={info} data={rows} />, { title: info }));
    const criteria = 'Reward Surfacing Criteria';
    const Criteria = observer(() => (
      <DebugMenuChecklistCell title={criteria} data={matchOfTheDayUIStore.debugCriteria} />
    ));
    section.addCell(Object.assign(() => <Criteria />, { title: criteria }));
    section.addCellModel({
      title: 'Show Reward Dialog',
      onPress: () => {
        const opponent = matchOfTheDayStore.user ?? userStore.loggedInUser;
        if (opponent) dialogUIStore.show(() => <MatchOfTheDayRewardDialog debug user={opponent} />);
      },
    });
    section.addCellModel({
      title: 'Create MOTD with UserName',
      onPress: () => userGameUIStore.startCreateGameByUsernameFlow(false, GameCreateType.Motd),
    });
    section.addCellModel({
      title: 'Reset MOTD',
      onPress: () => userStore.pruneGroup(UserGroup.MatchOfTheDay, []),
    });
    return section;
  }
}
