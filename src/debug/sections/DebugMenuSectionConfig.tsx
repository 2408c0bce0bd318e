import type { ConfigKey } from '@/core/config/ConfigDefaults';
import { safeText } from '@/core/logging/safeText';
import type { DebugMenuStores } from '../DebugMenuStores';
import { DebugMenuCell } from '../menu/DebugMenuCell';
import { DebugMenuItemModel } from '../menu/DebugMenuItemModel';

/** Every key of the remote configuration with the value in force, also when that changes while the menu is open. */
export class DebugMenuSectionConfig {
  static createSection({ configStore }: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Config');
    for (const key of Object.keys(configStore.defaultValues)) {
      const cell = () => <DebugMenuCell title={key} body={textOf(key, configStore.getValue(key as ConfigKey))} />;
      section.addCell(Object.assign(cell, { title: key }));
    }
    return section;
  }
}

const textOf = (key: string, value: unknown): string =>
  JSON.stringify(withoutSecret(key, value instanceof Map ? Object.fromEntries(value) : value));

/** Some texts are keys to a service, and their names say so. Numbers only count tokens. */
const withoutSecret = (key: string, value: unknown): unknown =>
  value && typeof value === 'string' ? (JSON.parse(safeText({ [key]: value })) as Record<string, unknown>)[key] : value;
