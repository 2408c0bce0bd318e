import type { SectionList } from 'react-native';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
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
  private target: Required<Target> | undefined;
  private triesLeft = 0;
  private hasOpened = false;
  private frame: number | undefined;

  constructor(private readonly data: SettingsSectionData) {}

  autoScroll({ sectionId, itemKey }: Target = {}): void {
    if (sectionId === undefined || itemKey === undefined) return;
    this.triesLeft = kTries;
    this.scrollToItem(sectionId, itemKey);
    this.hasOpened = true;
  }

  /** Rows that are not there leave the list where it is. */
  scrollToItem(sectionId: string, itemKey: string): void {
    const { sections } = this.data;
    const sectionIndex = sections.findIndex(({ section }) => section === sectionId);
    const row = sections[sectionIndex]?.data.findIndex(item => item === itemKey) ?? -1;
    if (row < 0) return;
    this.target = { sectionId, itemKey };
    // The first place of a section is its title.
    const place = { sectionIndex, itemIndex: row + 1, viewPosition: 0, viewOffset: kRoomAbove };
    this.list?.scrollToLocation({ ...place, animated: this.hasOpened && !isMotionReduced() });
  }

  readonly handleFailure = (info: object): void => {
    const { target } = this;
    if (!target) return;
    this.triesLeft -= 1;
    if (this.triesLeft > 0) {
      this.frame = requestAnimationFrame(() => this.scrollToItem(target.sectionId, target.itemKey));
      return;
    }
    const what = `Section: ${target.sectionId} | Item: ${target.itemKey} | Info: ${JSON.stringify(info)}`;
    DependencyContainer.get(ServiceTypes.Logging).error('SettingsScreen Failed to autoscroll.', what);
  };

  stop(): void {
    if (this.frame !== undefined) cancelAnimationFrame(this.frame);
  }
}
