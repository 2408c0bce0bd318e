import type { ConfigKey } from '@/core/config/ConfigDefaults';
import { safeText } from '@/core/logging/safeText';
import type { DebugMenuStores } from '../DebugMenuStores';
import { DebugMenuItemModel } from '../menu/DebugMenuItemModel';

/** Every key of the remote configuration with the value in force. */
export class DebugMenuSectionConfig {
  static createSection({ configStore }: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Config');
    for (const key of Object.keys(configStore.defaultValues)) {
      const value: unknown = configStore.getValue(key as ConfigKey);
      const json = value instanceof Map ? Object.fromEntries(value) : value;
      section.addCellModel({ title: key, body: JSON.stringify(withoutSecret(key, json)) });
    }
    return section;
  }
}

/** Some texts are keys to a service, and their names say so. Numbers only count tokens. */
const withoutSecret = (key: string, value: unknown): unknown =>
  value && typeof value === 'string' ? (JSON.parse(safeText({ [key]: value })) as Record<string, unknown>)[key] : value;
