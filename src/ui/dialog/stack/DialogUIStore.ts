import { action, computed, observableRef, when } from 'mobx';
import type { ReactNode } from 'react';
import { InjectableBase, ScreenStoreTypes } from '@/core/container';
import { ContentSurfacingController } from './ContentSurfacingController';
import type { DialogRequestParams } from './DialogRequestParams';

/** The stack of everything that stands above a screen: dialogs, overlays, tooltips, spinners. */
export class DialogUIStore extends InjectableBase {
  /** From the bottom to the top, those that are about to come and those that are leaving included. */
  @observableRef accessor dialogsOnScreen: readonly ContentSurfacingController[] = [];

  constructor() {
    super(ScreenStoreTypes.Dialog);
    this.awaitDependenciesAndInit();
  }

  /** Whatever it is and whatever dims the screen: a tooltip counts too. */
  @computed get isShowingDialog(): boolean {
    return this.dialogsOnScreen.length > 0;
  }

  /** Puts content above all others. `render` draws it; the controller tells when it is up, what was chosen and when it is gone. */
  @action show<Result = unknown>(
    render: () => ReactNode,
    requestParams?: DialogRequestParams,
  ): ContentSurfacingController<Result> {
    const controller = new ContentSurfacingController<Result>(render, requestParams);
    this.dialogsOnScreen = [...this.dialogsOnScreen, controller];
    when(
      () => controller.isDismissed,
      () => this.remove(controller),
    );
    return controller;
  }

  /** Every dialog plays its exit; settles once those on screen now are gone. */
  async dismissAll(): Promise<void> {
    await Promise.all(this.dialogsOnScreen.map(controller => controller.dismiss()));
  }

  @action private remove(gone: ContentSurfacingController): void {
    this.dialogsOnScreen = this.dialogsOnScreen.filter(controller => controller !== gone);
  }
}

/** What other stores use of the dialog store. */
export type IDialogUIStore = Pick<DialogUIStore, 'dialogsOnScreen' | 'isShowingDialog' | 'show' | 'dismissAll'>;

declare module '@/core/container/Token' {
  interface Bound {
    DialogUIStore: IDialogUIStore;
  }
}
