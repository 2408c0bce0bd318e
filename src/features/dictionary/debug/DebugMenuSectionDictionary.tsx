import { observer } from 'mobx-react-lite';
import type { DebugMenuStores } from '@/debug/DebugMenuStores';
import { DebugMenuCell } from '@/debug/menu/DebugMenuCell';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';

const title = 'Toggle Word of the Day Notifications';

/** The player's choice, until there are settings for it. */
const NotificationSwitch = observer(function NotificationSwitch({
  settingsStore,
}: Pick<DebugMenuStores, 'settingsStore'>) {
  const { optedIntoWordOfTheDayNotifs: isOn } = settingsStore;
  const toggle = () => settingsStore.setOptedIntoWordOfTheDayNotifs(!isOn);
  return <DebugMenuCell title={title} body={isOn ? 'On' : 'Off'} onPress={toggle} />;
});

export class DebugMenuSectionDictionary {
  static createSection({ settingsStore, wotdStore }: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Dictionary');
    section.addCellModel({ title: 'Word of the Day', body: wotdStore.word || 'None' });
    section.addCell(Object.assign(() => <NotificationSwitch settingsStore={settingsStore} />, { title }));
    return section;
  }
}
