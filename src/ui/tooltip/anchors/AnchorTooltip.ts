import type { HostInstance } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { ScreenSize } from '@/core/device/ScreenSize';
import { type MeasuredPosition, measureAsync } from '@/core/utils/measureAsync';
import type { TooltipDialogHandle } from '../dialog/TooltipDialogProps';
import { PositionWatch } from '../PositionWatch';
import type { TooltipRequest } from '../TooltipRequest';

/** What a component's `ref` may offer to say what a tap on it does. */
export interface PressableHandle {
  executeTooltip?: () => unknown;
  onPress?: (event: null) => unknown;
}

type AnchorRequest = Pick<TooltipRequest, 'tooltipProps' | 'tooltipEventProps' | 'debugName'> & {
  readonly autoDismiss: number | undefined;
  /** The anchor's own label. Without one its texts name it. */
  readonly label: string | undefined;
  /** What a tap on the anchor does where its handle does not know. */
  readonly onPress: ((event: null) => unknown) | undefined;
  /** Whether the anchor's screen is the one that the player sees. */
  readonly isScreenFocused: () => boolean;
};

/** Elsewhere in a list the tooltip would be out of sight, and only take away the next press. */
const isInSight = (position: MeasuredPosition | null | undefined): position is MeasuredPosition =>
  position != null && position.pageY + position.height >= 0 && position.pageY <= ScreenSize.windowHeight();

/** The tooltip of one anchor: asked for, moved along with the anchor, and taken away. */
export class AnchorTooltip {
  /** Holds the anchor and nothing else. */
  private place: HostInstance | null = null;
  private handle: PressableHandle | null = null;
  private readonly watch = new PositionWatch();
  private dialog: TooltipDialogHandle | undefined;
  /** Requests from before the last `hide` are out of date, also those that still wait in the popup queue. */
  private hides = 0;

  readonly takePlace = (place: HostInstance | null): void => {
    this.place = place;
  };

  takeHandle(handle: PressableHandle | null): void {
    this.handle = handle;
  }

  async show({ autoDismiss, label, onPress, isScreenFocused, ...request }: AnchorRequest): Promise<void> {
    const { hides } = this;
    const element = this.place?.firstElementChild as HostInstance | null | undefined;
    const position = element ? await measureAsync(element, true).catch(() => undefined) : undefined;
    // In the queue it would keep away those that the player asks for.
    if (!isInSight(position)) {
      request.tooltipEventProps?.onDismiss?.(false);
      return;
    }
    const isPressedThrough = !request.tooltipEventProps?.ignoreExecuteTooltip;
    DependencyContainer.get(ScreenStoreTypes.Tooltip).showTooltip({
      ...request,
      touchableComponentProps: {
        touchableComponentPosition: position,
        touchableComponentName: label ?? element?.textContent,
        touchableComponentOnPress: isPressedThrough ? this.pressOr(onPress) : undefined,
      },
      withTooltipParams: {
        autoDismiss,
        canShowTooltip: () => hides === this.hides && isScreenFocused(),
        onShow: dialog => element && this.follow(element, dialog, request.tooltipProps.forceFlow),
        onDismiss: wasShown => wasShown && this.watch.stop(),
      },
    });
  }

  hide(): void {
    this.hides += 1;
    this.watch.stop();
    void this.dialog?.dialogController?.dismiss();
  }

  /** The handle is asked when the press comes: the anchor may be drawn anew before. */
  private pressOr(onPress: AnchorRequest['onPress']): (() => unknown) | undefined {
    if (this.handle?.executeTooltip) return () => this.handle?.executeTooltip?.();
    if (this.handle?.onPress) return () => this.handle?.onPress?.(null);
    return onPress && (() => onPress(null));
  }

  private follow(element: HostInstance, dialog: TooltipDialogHandle, isTour = false): void {
    this.dialog = dialog;
    this.watch.observe(element);
    this.watch.start(position => {
      if (isInSight(position)) dialog.updateTouchableComponentPosition(position);
      // Left behind by its anchor, it would point at something else.
      else if (!isTour) this.hide();
    });
  }
}
