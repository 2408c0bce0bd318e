import { compareShallow, computed } from 'mobx';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { loadedWithTexts } from '@/core/text/translations';
import { isolated } from '@/ui/errors/isolated';
import { SettingsListItem } from './models/SettingsListItem';
import { SettingsSection } from './models/SettingsSection';
import { settingsRows, type SettingsRow, type SettingsRows } from './settingsRows';

/** Where each row has its place, whether or not its feature is there. */
const rowsBySection: Readonly<Record<SettingsSection, readonly SettingsListItem[]>> = {
  [SettingsSection.Profile]: [SettingsListItem.EditProfile],
  [SettingsSection.Notifications]: [
    SettingsListItem.ChatNotifs,
    SettingsListItem.WordOfTheDayNotifs,
    SettingsListItem.SoloChallengeNotifs,
    SettingsListItem.InlineNotifs,
    SettingsListItem.DailyChallengeNotifs,
  ],
  [SettingsSection.Legal]: [SettingsListItem.TOS, SettingsListItem.PrivacyPolicy, SettingsListItem.Help],
  [SettingsSection.Challenge]: [SettingsListItem.WeeklyChallengeNotifs, SettingsListItem.SoloChallengeAutostart],
  [SettingsSection.Game]: [
    SettingsListItem.DisplayTileStyles,
    SettingsListItem.Sound,
    SettingsListItem.NotifSounds,
    SettingsListItem.Vibration,
    SettingsListItem.HapticFeedback,
  ],
  [SettingsSection.Privacy]: [
    SettingsListItem.Leaderboards,
    SettingsListItem.Memories,
    SettingsListItem.Discover,
    SettingsListItem.MatchOfTheDay,
    SettingsListItem.PersonalizationSettings,
    SettingsListItem.BlockList,
    SettingsListItem.PersonalDataRequest,
    SettingsListItem.CCPA,
    SettingsListItem.GlobalChatSettings,
  ],
  [SettingsSection.Languages]: [SettingsListItem.Languages],
  [SettingsSection.Account]: [SettingsListItem.FacebookCell, SettingsListItem.Logout, SettingsListItem.DeleteMyAccount],
  [SettingsSection.Debug]: [SettingsListItem.NativeDebug],
};

/** Those of a feature that cannot be loaded are missing, and the others show. */
export async function loadSettingsRows(): Promise<SettingsRows> {
  const loaded = await Promise.allSettled(settingsRows.all().map(load => loadedWithTexts(load())));
  for (const result of loaded) {
    if (result.status === 'rejected')
      DependencyContainer.get(ServiceTypes.Logging).error('settingsRows', result.reason);
  }
  const rows = loaded.flatMap(result => (result.status === 'fulfilled' ? Object.entries(result.value.rows) : []));
  return Object.fromEntries(
    rows.map(([item, row]) => [item, isolated<SettingsRow>(() => `Settings-${item}`, { isShown: false })(row)]),
  );
}

export interface SectionRows {
  /** For the list. */
  readonly key: SettingsSection;
  readonly section: SettingsSection;
  readonly data: readonly SettingsListItem[];
}

/** What the settings list, by the switches on which it depends. */
export class SettingsSectionData {
  private known: readonly SectionRows[] = [];

  constructor(readonly rows: SettingsRows) {}

  /** The list and each section stay the same as long as their rows do. A section without rows is left out. */
  @computed({ equals: compareShallow }) get sections(): readonly SectionRows[] {
    const sections = Object.values(SettingsSection).map(section => this.build(section));
    this.known = sections.filter(({ data }) => data.length > 0);
    return this.known;
  }

  private build(section: SettingsSection): SectionRows {
    const data = rowsBySection[section].filter(item => {
      const row = this.rows[item];
      return row && (row.isShown?.() ?? true);
    });
    const known = this.known.find(each => each.section === section);
    return known && String(known.data) === String(data) ? known : { key: section, section, data };
  }
}
