import { observable, runInAction } from 'mobx';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import type { ContentSurfacingController } from '@/ui/dialog/stack/ContentSurfacingController';
import { BlockerType } from '@/ui/dialog/stack/DialogRequestParams';
import { LoadingSpinnerDialog } from '@/ui/loading/LoadingSpinnerDialog';

/** Most answers come sooner, in milliseconds. */
const kDelay = 500;

/** Turns while the server thinks about a move. There is one call at a time, and one spinner. */
export class PuzzleSpinner {
  @observable accessor isWaiting = false;
  private timer: ReturnType<typeof setTimeout> | undefined;
  private dialog: ContentSurfacingController | undefined;

  readonly generateTimeoutSpinner = (): void => {
    if (this.isWaiting || this.timer || this.dialog) {
      const message = 'GuildsDailyPuzzleUIStore.generateTimeoutSpinner tried to set more than one spinner at one time';
      DependencyContainer.get(ServiceTypes.Logging).error(message);
      this.clearTimeoutSpinner();
    }
    runInAction(() => (this.isWaiting = true));
    this.timer = setTimeout(() => {
      const params = { blockerType: BlockerType.None };
      this.dialog = DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => <LoadingSpinnerDialog />, params);
    }, kDelay);
  };

  readonly clearTimeoutSpinner = (): void => {
    this.hide();
    runInAction(() => (this.isWaiting = false));
  };

  /** Called when the player leaves the puzzle: the move is still on its way. */
  readonly hide = (): void => {
    clearTimeout(this.timer);
    void this.dialog?.dismiss();
    this.timer = undefined;
    this.dialog = undefined;
  };
}
