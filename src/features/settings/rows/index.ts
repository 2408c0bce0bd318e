import '../texts/settingsTexts';
import type { SettingsRows } from '../settingsRows';
import { accountRows } from './accountRows';
import { gameRows } from './gameRows';
import { notificationRows } from './notificationRows';
import { privacyRows } from './privacyRows';

/** Those that need no page of another feature. */
export const rows: SettingsRows = { ...accountRows, ...gameRows, ...notificationRows, ...privacyRows };
