import { loadSettingsRows } from '../SettingsSectionData';
import { SettingsScreen } from './SettingsScreen';

/** The screen comes with all its rows: nothing moves while the player looks. */
export async function loadSettingsScreen() {
  const rows = await loadSettingsRows();
  return { default: () => <SettingsScreen rows={rows} /> };
}
