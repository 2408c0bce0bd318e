import type { LayoutChangeEvent, SectionList } from 'react-native';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import type { SettingsListItem } from '../models/SettingsListItem';
import type { SectionRows, SettingsSectionData } from '../SettingsSectionData';

/** Points above the row: its section's title, or the row before it, stays in sight. */
const kRoomAbove = 52;
/** A list that has just opened needs some frames to measure its rows. */
const kTries = 30;

interface Target {
  readonly sectionId?: string;
  readonly itemKey?: string;
}

/** Brings the row into sight that a link, or another screen, has asked for. */
export class ScrollToRow {
  list: Pick<SectionList<SettingsListItem, SectionRows>, 'scrollToLocation'> | null = null;
  private target: Target = {};
  /** Until the list has gone there. */
  private isDue = false;
  private triesLeft = 0;
  private frame: number | undefined;
  /** A list that lies below other screens may have none. It cannot scroll then. */
  private height = 0;

  constructor(private readonly data: SettingsSectionData) {}

  autoScroll(target: Target = {}): void {
    this.target = target;
    this.isDue = true;
    this.triesLeft = kTries;
    this.scrollSoon();
  }

  /** Rows that are not there leave the list where it is. */
  scrollToItem(sectionId: string, itemKey: string): void {
    const { sections } = this.data;
    const sectionIndex = sections.findIndex(({ section }) => section === sectionId);
    const row = sections[sectionIndex]?.data.findIndex(item => item === itemKey) ?? -1;
    if (row < 0) return;
    // The first place of a section is its title. The player comes from another screen: there is no way to show.
    const place = { sectionIndex, itemIndex: row + 1, viewPosition: 0, viewOffset: kRoomAbove };
    this.list?.scrollToLocation({ ...place, animated: false });
  }

  readonly handleLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent): void => {
    this.height = layout.height;
    this.scrollSoon();
  };

  readonly handleFailure = (info: object): void => {
    this.triesLeft -= 1;
    this.isDue = this.triesLeft > 0;
    if (this.isDue) return this.scrollSoon();
    const { sectionId, itemKey } = this.target;
    const what = `Section: ${sectionId} | Item: ${itemKey} | Info: ${JSON.stringify(info)}`;
    DependencyContainer.get(ServiceTypes.Logging).error('SettingsScreen Failed to autoscroll.', what);
  };

  stop(): void {
    if (this.frame !== undefined) cancelAnimationFrame(this.frame);
  }

  /** With the next frame the rows have been measured, too. */
  private scrollSoon(): void {
    this.stop();
    this.frame = requestAnimationFrame(() => {
      if (!this.isDue || this.height === 0) return;
      this.isDue = false;
      const { sectionId, itemKey } = this.target;
      if (sectionId !== undefined && itemKey !== undefined) this.scrollToItem(sectionId, itemKey);
    });
  }
}
