import { observer } from 'mobx-react-lite';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { DebugMenuCell } from '@/debug/menu/DebugMenuCell';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';

/** Settings that are the same on all of the player's devices. */
export class DebugMenuSectionSyncedSettings {
  static createSection(): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Synced Settings');
    const settings = DependencyContainer.get(DomainStoreTypes.Settings);
    const remoteStorage = DependencyContainer.get(DomainStoreTypes.RemoteStorage);
    const add = (title: string, read: () => boolean, write: (isOn: boolean) => void) => {
      const Cell = observer(() => (
        <DebugMenuCell title={title} body={read() ? 'On' : 'Off'} onPress={() => write(!read())} />
      ));
      section.addCell(Object.assign(() => <Cell />, { title }));
    };
    add(
      'Chat with everybody',
      () => settings.globalChatEnabled,
      isOn => settings.setGlobalChatEnabled(isOn),
    );
    add(
      'Notifications of chats',
      () => settings.manuallyOptedIntoChatNotifs ?? true,
      isOn => settings.setManuallyOptedIntoChatNotifs(isOn),
    );
    section.addCellModel({ title: 'Sync now', onPress: () => remoteStorage.syncBlob() });
    return section;
  }
}
