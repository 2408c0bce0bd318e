/*
 * Builds a debug section that lists the configured dialogs, each opening on a press, followed by
 * what was shown, what is next and a way to forget the former.
 */
import type { DebugMenuStores } from '@/debug/DebugMenuStores';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';
import InAppDialogsLoadingDialog from '../dialogs/InAppDialogsLoadingDialog';

/** The makers' dialogs: what the player has had, and what comes next. */
export class DebugMenuSectionInAppDialogs {
  static createSection({ dialogUIStore, inAppDialogsStore: store }: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('In App Dialogs');
    // In the order in which they are added.
    const add = (title: string, onPress?: () => unknown) =>
      section.addCellModel({ title, priority: -section.data.length, ...(onPress && { onPress }) });
    for (const dialog of store.getDialogs()) {
      add(dialog.identifier, () => dialogUIStore.show(() => <InAppDialogsLoadingDialog dialog={dialog} />));
    }
    // These two lines are worked out once, when the section is created; clearing the shown dialogs
    // does not rewrite their titles.
    add(`Dialogs shown: ${store.dialogsDisplayed.join(', ') || 'none'}`);
    add(`Next dialog to display: ${store.getDialogToDisplay()?.identifier ?? 'none'}`);
    add('Clear dialogs shown.', () => store.clearShownDialogs());
    return section;
  }
}
