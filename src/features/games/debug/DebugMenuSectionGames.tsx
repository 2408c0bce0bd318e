import type { DebugMenuStores } from '@/debug/DebugMenuStores';
import { DebugMenuHorizontalMapCell } from '@/debug/menu/DebugMenuHorizontalMapCell';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';
import type { UserModel } from '@/features/players';
import { gameListBridge } from '../stores/gameListBridge';
import { UserSelectDialog } from './UserSelectDialog';

/** How games arrive, and one that the native part begins. */
export class DebugMenuSectionGames {
  static createSection({ dialogUIStore, gamePollingStore }: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Games');
    const data = new Map([['RN Polling Frequency', gamePollingStore.debugPollingFrequency]]);
    const title = 'General Info';
    section.addCell(Object.assign(() => <DebugMenuHorizontalMapCell title={title} data={data} />, { title }));
    section.addCellModel({ title: 'Create Game via Native', onPress: () => createGameViaNative(dialogUIStore) });
    return section;
  }
}

async function createGameViaNative(dialogUIStore: DebugMenuStores['dialogUIStore']): Promise<void> {
  const dialog = dialogUIStore.show(() => <UserSelectDialog />);
  await dialog.whenDismissed;
  const user = dialog.result as UserModel | undefined;
  if (user) gameListBridge()?.debugCreateGameViaNative?.(user.id);
}
