/*
 * Builds a debug section that works on the stack of dialog keys in gameboardDialogStore: it can
 * show the stack, pop from it, and push any of the known dialog types. The cells keep no state of
 * their own, so what they do depends on the store at the moment of the press.
 */
import type { DebugMenuStores } from '@/debug/DebugMenuStores';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { GameboardNotificationDialogType } from '../dialogs/GameboardNotificationDialogType';

/** Dialogs that the board is offered whenever it asks, whether or not they are due. */
export class DebugMenuSectionDialogsGameboard {
  static createSection({ dialogUIStore, gameboardDialogStore }: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Dialogs-Gameboard');
    section.addCellModel({
      title: 'Show Debug Dialog Stack',
      onPress: () => {
        // Each key ends its own line. With no keys the joined text is empty and 'Empty' takes its
        // place.
        const keys = gameboardDialogStore.getDebugDialogKeys().map(key => `${key} \n`);
        const message = `Top of Stack\n${keys.join('') || 'Empty'}`;
        dialogUIStore.show(() => <StandardDialog title="Pending Debug Dialogs" message={message} buttonText="OK" />);
      },
    });
    section.addCellModel({ title: 'Pop Last Dialog Key', onPress: () => gameboardDialogStore.popDebugDialogKey() });
    // A type added to GameboardNotificationDialogType gets its cell here without further work.
    for (const key of Object.values(GameboardNotificationDialogType)) {
      section.addCellModel({
        title: `Push ${key} dialog`,
        onPress: () => gameboardDialogStore.pushDebugDialogKey(key),
      });
    }
    return section;
  }
}
