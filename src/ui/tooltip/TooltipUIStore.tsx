import { computed, observable, runInAction, when } from 'mobx';
import { inject, InjectableBase, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { uniqueId } from '@/core/utils/identifiers';
import type { ContentSurfacingController } from '../dialog/stack/ContentSurfacingController';
import { BlockerType } from '../dialog/stack/DialogRequestParams';
import { PopupGroup } from '../popups/PopupGroup';
import { TooltipDialog } from './dialog/TooltipDialog';
import type { TooltipDialogHandle } from './dialog/TooltipDialogProps';
import { kTooltipDialogKey, type TooltipRequest } from './TooltipRequest';

/** Shows tooltips: each in its turn among the popups, or at once when asked and no other one waits or shows. */
export class TooltipUIStore extends InjectableBase {
  /** The keys of the requests that wait in the queue, are about to show or are on screen. */
  private readonly openRequests = observable.set<string>();

  constructor(
    private readonly popupStore = inject(ScreenStoreTypes.Popup),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
  ) {
    super(ScreenStoreTypes.Tooltip);
    this.awaitDependenciesAndInit();
  }

  @computed get isShowingTooltip(): boolean {
    return this.openRequests.size > 0;
  }

  /** What waits was meant for the last player. */
  override forgetPlayer(): void {
    runInAction(() => this.openRequests.clear());
  }

  /** The request's callbacks tell what becomes of it. */
  showTooltip(request: TooltipRequest): void {
    const bypasses = request.tooltipEventProps?.bypassPopupStore;
    if (bypasses && this.isShowingTooltip) return this.dismissWithFailure(request);

    const key = `${kTooltipDialogKey}_${uniqueId()}`;
    runInAction(() => this.openRequests.add(key));
    const show = () => this.showTooltipInternal(request, key);
    if (bypasses) return void show();
    const dismissPromise = when(() => !this.openRequests.has(key), { name: 'TooltipUIStore.dismissPromise' });
    this.popupStore.queueDynamicPopup({ group: PopupGroup.Answer, uniqueKey: key, show, dismissPromise });
  }

  private async showTooltipInternal(request: TooltipRequest, key: string): Promise<void> {
    if (!this.openRequests.has(key)) return;
    try {
      if (this.canShow(request)) return await this.showDialog(request, key);
    } catch (error) {
      this.loggingService.error('TooltipUIStore showTooltipInternal', error);
    }
    this.end(key);
    this.dismissWithFailure(request);
  }

  private canShow({
    tooltipProps,
    tooltipEventProps,
    touchableComponentProps = {},
    withTooltipParams,
    debugName,
  }: TooltipRequest): boolean {
    if (withTooltipParams && !withTooltipParams.canShowTooltip(touchableComponentProps)) return false;
    if (tooltipEventProps?.canShowTooltip && !tooltipEventProps.canShowTooltip()) return false;
    if (tooltipEventProps?.tooltipText || tooltipProps.tooltipText || tooltipProps.tooltipContent) return true;
    const message = `Neither tooltipText nor tooltipContent specified for ${debugName}`;
    this.loggingService.error('TooltipUIStore showTooltipInternal', message);
    return false;
  }

  private async showDialog(request: TooltipRequest, key: string): Promise<void> {
    const { tooltipProps, tooltipEventProps, touchableComponentProps, withTooltipParams } = request;
    let wasShown = false;
    const onTooltipShown = (dialog: TooltipDialogHandle) => {
      wasShown = true;
      tooltipProps.onTooltipShown?.(dialog);
      tooltipEventProps?.onShow?.();
      withTooltipParams?.onShow?.(dialog);
    };
    const onTooltipDismiss = () => {
      // First of all, so that the callback can ask for the next tooltip of a tour.
      this.end(key);
      tooltipProps.onTooltipDismiss?.();
      tooltipEventProps?.onDismiss?.(true);
      withTooltipParams?.onDismiss?.(true);
    };
    const render = () => (
      <TooltipDialog
        {...touchableComponentProps}
        {...tooltipProps}
        onTooltipShown={onTooltipShown}
        onTooltipDismiss={onTooltipDismiss}
        tooltipText={tooltipEventProps?.tooltipText || tooltipProps.tooltipText}
        tooltipContentEventData={tooltipEventProps?.eventData}
      />
    );
    const controller = this.dialogUIStore.show(render, { blockerType: BlockerType.None, leavesAds: true });
    const { autoDismiss } = withTooltipParams ?? {};
    const timer = autoDismiss ? setTimeout(() => void controller.dismiss(), autoDismiss) : undefined;
    await this.awaitDismissal(controller, key);
    clearTimeout(timer);
    // Taken off the stack before it was ever drawn.
    if (!wasShown) this.dismissWithFailure(request);
  }

  private async awaitDismissal(controller: ContentSurfacingController, key: string): Promise<void> {
    await controller.whenDismissed;
    this.end(key);
  }

  private dismissWithFailure({ tooltipEventProps, withTooltipParams }: TooltipRequest): void {
    tooltipEventProps?.onDismiss?.(false);
    withTooltipParams?.onDismiss?.(false);
  }

  private end(key: string): void {
    runInAction(() => this.openRequests.delete(key));
  }
}

/** What others use of the tooltip store. */
type ITooltipUIStore = Pick<TooltipUIStore, 'showTooltip' | 'isShowingTooltip'>;

declare module '@/core/container/Token' {
  interface Bound {
    TooltipUIStore: ITooltipUIStore;
  }
}
