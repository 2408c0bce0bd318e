import { observer } from 'mobx-react-lite';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { DebugMenuCell } from '@/debug/menu/DebugMenuCell';
import { DebugMenuHorizontalMapCell } from '@/debug/menu/DebugMenuHorizontalMapCell';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';

/** How many boards the player has, and why the challenge shows or does not. */
export class DebugMenuSectionDailyChallenge {
  static createSection(): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Daily Challenge');
    section.addCell(Object.assign(() => <Status />, { title: 'Status', priority: 1 }));
    section.addCell(Object.assign(() => <Qualification />, { title: 'SHOULD SHOW FEATURE', priority: 0 }));
    return section;
  }
}

const Status = observer(() => {
  const { dailyChallengeBoardsAvailable, freeBoardsRemaining } = DependencyContainer.get(
    DomainStoreTypes.DailyChallenge,
  );
  const rows = { 'Free Boards': freeBoardsRemaining, 'Boards Available': dailyChallengeBoardsAvailable };
  return <DebugMenuHorizontalMapCell title="Status" data={new Map(Object.entries(rows))} />;
});

const Qualification = observer(() => {
  const { value, explanation } = DependencyContainer.get(DomainStoreTypes.DailyChallenge).shouldShowFeatureExplained;
  return <DebugMenuCell title={`SHOULD SHOW FEATURE : ${value}`} body={explanation} />;
});
