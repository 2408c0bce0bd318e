/*
 * Picks the next dialog from the config and keeps the list of identifiers already shown. The list
 * is hydrated from local storage in init, grows through markDialogAsShown and is joined with the
 * lists of other devices by the two methods at the end. The config is read afresh at each
 * question, so a changed config takes effect without any step here.
 */
import { action, observableRef } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { list, serialisable } from '@/core/model';
import { TimeUtils } from '@/core/time/TimeUtils';
import { isObject } from '@/core/utils/isObject';
import type { InAppDialogConfig } from './InAppDialogConfig';

/** Knows the makers' dialogs, and which of them the player has had. */
export class InAppDialogsStore extends InjectableBase {
  /** By their identifiers. */
  @serialisable(list()) @observableRef accessor dialogsDisplayed: readonly string[] = [];

  constructor(
    private readonly configStore = inject(DomainStoreTypes.Config),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
  ) {
    super(DomainStoreTypes.InAppDialogs);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
  }

  /**
   * Entries that are no objects or lack a text as identifier are dropped, since they could not be
   * remembered as shown.
   */
  getDialogs(): readonly InAppDialogConfig[] {
    return this.configStore
      .getValue('InAppDialogs')
      .filter(dialog => isObject(dialog) && typeof dialog.identifier === 'string');
  }

  /** The first of its time that the player has not had. */
  getDialogToDisplay(): InAppDialogConfig | undefined {
    // The config's order is the order of precedence. The start belongs to the dialog's time and
    // the finish does not; a missing date sets no bound on its side.
    return this.getDialogs().find(dialog => !this.dialogsDisplayed.includes(dialog.identifier) && isOfNow(dialog));
  }

  @action markDialogAsShown(identifier: string): void {
    if (this.dialogsDisplayed.includes(identifier)) return;
    // A new array each time, because the reference is what is observed: a push into the old one
    // would notify nobody.
    this.dialogsDisplayed = [...this.dialogsDisplayed, identifier];
  }

  @action clearShownDialogs(): void {
    this.dialogsDisplayed = [];
  }

  // The same on every device

  buildLocalData(): { readonly dialogsDisplayed: readonly string[] } {
    return { dialogsDisplayed: this.dialogsDisplayed };
  }

  /**
   * A union that never removes: local [b, c] merged with [a, b] gives [b, c, a]. A blob without
   * the list changes nothing.
   */
  mergeStorageBlobWithLocal({ dialogsDisplayed = [] }: { readonly dialogsDisplayed?: readonly string[] }): void {
    dialogsDisplayed.forEach(identifier => this.markDialogAsShown(identifier));
  }
}

/** A date that nobody can read never comes. */
const isOfNow = ({ schedule_finish: end, schedule_start: start }: InAppDialogConfig): boolean =>
  (!start || Date.parse(start) <= TimeUtils.serverTime) && (!end || TimeUtils.serverTime < Date.parse(end));

declare module '@/core/container/Token' {
  interface Bound {
    InAppDialogsStore: InAppDialogsStore;
  }
}
