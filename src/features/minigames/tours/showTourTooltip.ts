import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { comesTrue } from '@/core/utils/comesTrue';

export interface TourTooltip {
  /** Whether the player is still where the tour is. */
  readonly isWanted: () => boolean;
  /** In milliseconds. */
  readonly delay?: number;
  readonly eventData?: unknown;
  readonly onShow?: () => unknown;
  /** It comes after the popups that wait already. Until then nothing may rest for it. */
  readonly isQueued?: boolean;
  /** A press on the anchor also does what the anchor does. */
  readonly isPressedThrough?: boolean;
}

/** The anchor is drawn for its step first. */
const kUntilDrawn = 100;
/** An anchor that has gone never answers. */
const kPatience = 3 * kSecondInMillis;
const kLongestOther = 10 * kSecondInMillis;

/**
 * One step of a tour, shown by the anchor that listens to `event`. Settles when the tooltip has gone, and also where it
 * cannot come: a tour goes on then. Answers whether the player has seen it.
 */
export async function showTourTooltip(event: string, step: TourTooltip): Promise<boolean> {
  const { delay = kUntilDrawn, eventData, isPressedThrough = false, isWanted, onShow } = step;
  await TimeUtils.sleep(delay);
  // After a link popups are held for some seconds, which no tour waits for.
  const isQueued = step.isQueued === true && !DependencyContainer.get(ScreenStoreTypes.Popup).arePopupsSuppressed;
  if (!isQueued) {
    const tooltips = DependencyContainer.get(ScreenStoreTypes.Tooltip);
    // Two at once would both be lost.
    await comesTrue(() => !tooltips.isShowingTooltip, kLongestOther);
  }
  if (!isWanted()) return false;
  return new Promise(resolve => {
    const timer = isQueued ? undefined : setTimeout(resolve, kPatience, false);
    DependencyContainer.get(ServiceTypes.EventEmitter).emitWithType(event, {
      bypassPopupStore: !isQueued,
      ignoreExecuteTooltip: !isPressedThrough,
      canShowTooltip: isWanted,
      eventData,
      onShow: () => {
        clearTimeout(timer);
        onShow?.();
      },
      onDismiss: (wasShown: boolean) => {
        clearTimeout(timer);
        resolve(wasShown);
      },
    });
  });
}
