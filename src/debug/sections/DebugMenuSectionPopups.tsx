/*
 * Offers cells that look into the popup store, reset it, and hold popups back or let them go.
 * Answers appear in dialogs, and their text is fetched from the store at the tap. Two further
 * cells lead to other debug screens for scheduled popups and popup events.
 */
import { loc } from '@/core/text/loc';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import '@/ui/texts/uiTexts';
import type { DebugMenuStores } from '../DebugMenuStores';
import { DebugMenuItemModel } from '../menu/DebugMenuItemModel';
import { showPopupEventsDebugMenu } from '../popup-events/showPopupEventsDebugMenu';

/** The queue of popups, the scheduled ones and those for a first use. */
export class DebugMenuSectionPopups {
  static createSection(stores: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Popups');
    this.addScheduledPopups(section, stores);
    this.addHold(section, stores);
    return section;
  }

  private static addScheduledPopups(section: DebugMenuItemModel, stores: DebugMenuStores): void {
    const { navigationService, popupStore, debugScheduledPopupMenuScreenStore, dialogUIStore } = stores;
    section.addCellModel({
      title: 'Scheduled Sorted by Surfacing Event',
      onPress: () => navigationService.navigate({ routeName: 'ScheduledPopupsDebugMenu' }),
    });
    section.addCellModel({ title: 'Reset Cooldowns', onPress: () => popupStore.reset() });
    // For reading only, and fixed when the section is created.
    section.addCellModel({ title: `Current User Type: ${debugScheduledPopupMenuScreenStore.currentUserType}` });
    section.addCellModel({
      title: 'Check Popup Status',
      onPress: () => {
        // Fetched before the dialog is shown, so the text describes the state without this dialog.
        const message = popupStore.debugGetPopupState();
        dialogUIStore.show(() => (
          <StandardDialog title="Popup Status" message={message} buttonText={loc('dialog_ok')} />
        ));
      },
    });
    section.addCellModel({ title: 'Popup Events', onPress: showPopupEventsDebugMenu });
  }

  /** As features do while something of theirs is under way. */
  private static addHold(section: DebugMenuItemModel, { dialogUIStore, popupStore }: DebugMenuStores): void {
    // Both test cells pass the same reason, so that letting go names the hold it is meant to end.
    const reason = 'Debug menu';
    section.addCellModel({
      title: 'What is in the way?',
      onPress: () => {
        // Also read ahead of the dialog, which could otherwise be reported as the obstacle itself.
        // The fallback is for null and undefined.
        const message = popupStore.obstacle ?? 'Nothing: a popup could come now';
        dialogUIStore.show(() => <StandardDialog title="Popups" message={message} buttonText={loc('dialog_ok')} />);
      },
    });
    // Nothing in this section lifts the hold by itself; that takes a tap on the cell below.
    section.addCellModel({ title: '(Test) Hold popups', onPress: () => popupStore.suppressPopups(true, reason) });
    section.addCellModel({ title: '(Test) Let popups go', onPress: () => popupStore.suppressPopups(false, reason) });
  }
}
