import type { ComponentType } from 'react';
import { registry } from '@/core/slots/registry';
import type { SettingsListItem } from './models/SettingsListItem';

export interface SettingsRow {
  /** Observable. Without it the row always shows. */
  readonly isShown?: () => boolean;
  /** Finds what it needs by itself. Most are a `SettingsCell` or a `SettingsSwitch`. */
  readonly Cell: ComponentType;
}

export type SettingsRows = Readonly<Partial<Record<SettingsListItem, SettingsRow>>>;

/**
 * Rows of the settings: a feature keeps its own in a module that exports them as `rows`. Nothing of them is loaded before
 * the settings open.
 */
export const settingsRows = registry<() => Promise<{ readonly rows: SettingsRows }>>('settingsRows');
