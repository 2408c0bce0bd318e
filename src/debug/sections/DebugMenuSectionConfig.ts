import type { ConfigKey } from '@/core/config/ConfigDefaults';
import type { DebugMenuStores } from '../DebugMenuStores';
import { DebugMenuItemModel } from '../menu/DebugMenuItemModel';

/** Every key of the remote configuration with the value in force. */
export class DebugMenuSectionConfig {
  static createSection({ configStore }: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Config');
    for (const key of Object.keys(configStore.defaultValues)) {
      const value: unknown = configStore.getValue(key as ConfigKey);
      const body = JSON.stringify(value instanceof Map ? Object.fromEntries(value) : value);
      section.addCellModel({ title: key, body });
    }
    return section;
  }
}
