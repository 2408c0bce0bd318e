/*
 * Works out, for each given popup, whether it would show now and which party objects. The hook
 * asks nobody itself: it joins the answers of the features and the board, held in the context,
 * with what the store deems ready for a trigger. The three partial statuses are then reduced to
 * one overall status.
 */
import { useContext } from 'react';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import type { PopupContentKey } from '@/ui/popups/first-use/PopupContentKey';
import { PopupEventsLocalConfig } from '@/ui/popups/first-use/PopupEventsLocalConfig';
import type { PopupTriggerKey } from '@/ui/popups/first-use/PopupTriggerKey';
import type { ConditionStatus } from './conditions';
import { DebugPopupEventsContext } from './DebugPopupEventsContext';

/** Why a popup would show now, or would not. */
export interface DebugPopupShowStatus {
  /**
   * Valid or invalid, never unavailable: a popup missing from the context's list counts as
   * invalid.
   */
  readonly rnFeatureStatus: ConditionStatus;
  /** For popups that the native board draws. */
  readonly gameboardFeatureStatus?: ConditionStatus | undefined;
  /** At the moment in question. */
  readonly triggerBasedStatus?: ConditionStatus | undefined;
  readonly overallStatus: ConditionStatus;
}

/**
 * A popup without a registered configuration counts as not drawn by the board.
 */
export const isGameboardPopup = (popup: PopupContentKey): boolean =>
  Boolean(PopupEventsLocalConfig.debugGetPopupConfig(popup)?.show.debugIsGameboardPopup);

const statusOf = (isMet: boolean): ConditionStatus => (isMet ? 'valid' : 'invalid');

export function useDebugPopupShowStatusValues(
  popups: readonly PopupContentKey[],
  trigger?: PopupTriggerKey,
): ReadonlyMap<PopupContentKey, DebugPopupShowStatus> {
  const { currentTime, rnShouldShowPopups, gameboardShouldShowPopupsStatus } = useContext(DebugPopupEventsContext);
  const popupEventsUIStore = DependencyContainer.get(ScreenStoreTypes.PopupEvents);
  // Without a trigger this stays undefined, and so does triggerBasedStatus, which then has no say.
  // An empty list is truthy, so a trigger with nothing ready marks every popup invalid.
  const ready = trigger && popupEventsUIStore.debugGetPopupsReadyToShow(trigger, currentTime);
  const { popupsToShow, status } = gameboardShouldShowPopupsStatus;
  const boardStatus = (popup: PopupContentKey) =>
    status === 'unavailable' ? 'unavailable' : statusOf(popupsToShow.includes(popup));

  return new Map(
    popups.map(popup => {
      const rnFeatureStatus = statusOf(rnShouldShowPopups.includes(popup));
      const gameboardFeatureStatus = isGameboardPopup(popup) ? boardStatus(popup) : undefined;
      const triggerBasedStatus = ready && statusOf(ready.includes(popup));
      const all = [rnFeatureStatus, gameboardFeatureStatus, triggerBasedStatus];
      // The worst status wins, and undefined ones are skipped. Valid, unavailable and undefined
      // give unavailable; valid, unavailable and invalid give invalid.
      const overallStatus = (['invalid', 'unavailable'] as const).find(each => all.includes(each)) ?? 'valid';
      return [popup, { rnFeatureStatus, gameboardFeatureStatus, triggerBasedStatus, overallStatus }];
    }),
  );
}
