/*
 * Lists dialogs from three sources: the samples, the registered dialogs, which showDebugDialog
 * opens, and the delegated ones, which bring their own function to show themselves. The cells are
 * made from what is registered when the section is created, so modules that register dialogs have
 * to be loaded before that.
 */
import { isAndroid } from '@/core/build/isAndroid';
import type { DebugMenuStores } from '../DebugMenuStores';
import { DebugMenuItemModel } from '../menu/DebugMenuItemModel';
import {
  debugDialogs,
  delegatedDebugDialogs,
  type DebugDialog,
  type DelegatedDebugDialog,
  showDebugDialog,
} from '../tools/debugDialogs';
import { addDialogTests } from '../tools/dialogTests';
import { sampleDialogs } from '../tools/sampleDialogs';
import { takeScreenshots } from '../tools/takeScreenshots';

/** Dialogs with made-up content, and tests of the stack that they stand on. */
export class DebugMenuSectionDialogs {
  static createSection(stores: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Dialogs');
    this.addDialogs(section);
    this.addDelegatedDialogs(section);
    addDialogTests(section, stores.dialogUIStore, stores.popupStore);
    if (!isAndroid()) this.addScreenshotButton(section, stores);
    return section;
  }

  /**
   * These get cells, but are not among the dialogs handed to the screenshot tool.
   */
  static getMultiStepDialogs(): readonly DebugDialog[] {
    return debugDialogs.all().filter(({ isMultiStep }) => isMultiStep);
  }

  /** Those that show everything at once. */
  static getDialogs(): readonly DebugDialog[] {
    // Samples come first. The filter is the exact opposite of the one for multi-step dialogs, so a
    // registered dialog lands in one of the two lists and not in both.
    return [...sampleDialogs, ...debugDialogs.all().filter(({ isMultiStep }) => !isMultiStep)];
  }

  static getDelegatedDialogs(): readonly DelegatedDebugDialog[] {
    return delegatedDebugDialogs.all();
  }

  private static addDialogs(section: DebugMenuItemModel): void {
    for (const dialog of [...this.getMultiStepDialogs(), ...this.getDialogs()]) {
      section.addCellModel({ title: dialog.name, onPress: () => showDebugDialog(dialog) });
    }
  }

  private static addDelegatedDialogs(section: DebugMenuItemModel): void {
    // The function is taken off its object, so a delegated dialog must not rely on "this" in it.
    for (const { name, show } of this.getDelegatedDialogs()) section.addCellModel({ title: name, onPress: show });
  }

  private static addScreenshotButton(section: DebugMenuItemModel, stores: DebugMenuStores): void {
    section.addCellModel({
      title: '(Screenshots) Write all Dialogs to Camera Roll',
      // The lists are collected at the tap, so dialogs registered since the menu was built are
      // included.
      onPress: () => takeScreenshots(stores, this.getDialogs(), this.getDelegatedDialogs()),
    });
  }
}
