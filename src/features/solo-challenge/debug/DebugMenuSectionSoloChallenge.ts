/*
 * Builds a section of the debug menu in two steps: first the cells that act on the stores when
 * pressed, then one that only reports whether a ladder may start by itself.
 */
import type { DebugMenuStores } from '@/debug/DebugMenuStores';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';
import { showGameListFTUE } from '../home/gameListFTUE';

/** What the solo series does by itself, and why not. */
export class DebugMenuSectionSoloChallenge {
  static createSection(stores: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Solo Challenge');
    addOptions(section, stores);
    addAutoStartState(section, stores);
    return section;
  }
}

function addOptions(section: DebugMenuItemModel, stores: DebugMenuStores): void {
  const { flashSoloChallengeUIStore: flash, soloChallengeUIStore: series } = stores;
  section.addCellModel({ title: 'Open Ladder', onPress: () => series.navigateToLadder() });
  section.addCellModel({ title: 'Show Games List FTUE', onPress: () => showGameListFTUE(series) });
  section.addCellModel({
    title: 'Introduce Flash Ladder Again',
    onPress: () => flash.debugResetLastDisplayedSequence(),
  });
  section.addCellModel({
    title: 'Schedule Flash Ladder Notification',
    onPress: () => flash.debugScheduleFlashSoloChallengeUpsellNotification(),
  });
}

/**
 * The title and the body are worked out when the section is created, so they show the state of
 * that moment. Each reason ends with a line break and gets its own line; with no reasons the body
 * is empty.
 */
function addAutoStartState(section: DebugMenuItemModel, { autoStartStore }: DebugMenuStores): void {
  section.addCellModel({
    title: `Is Eligible For Autostart : ${autoStartStore.isEligibleForAutoStart ? 'YES' : 'NO'}`,
    body: [...autoStartStore.reasonsAgainst()].map(reason => `${reason}\n`).join(''),
  });
}
