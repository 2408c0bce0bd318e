/*
 * Finds the popup keys that have nothing registered and can register a placeholder dialog for one
 * of them. There are two registries, one for scheduled popups and one for first-use popups, and
 * the key alone decides which is filled. Once registered, a key no longer counts as still to come.
 */
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { PopupContentKey } from '@/ui/popups/first-use/PopupContentKey';
import { popupContents } from '@/ui/popups/first-use/popupContents';
import type { ScheduledPopup } from '@/ui/popups/ScheduledPopup';
import { PopupFrequency } from '@/ui/popups/ScheduledPopupConfig';
import { scheduledPopups, ScheduledPopupLocalConfig } from '@/ui/popups/ScheduledPopupLocalConfig';

/**
 * Applies to scheduled placeholders alone; a first-use one is registered with nothing but its show
 * function.
 */
const onceADay = { Frequency: PopupFrequency.Day, MidnightReset: true, CanShowNextPopUp: true };

/** The popups whose features are still to come. */
export const findPopupsToCome = () => ({
  scheduled: [...new ScheduledPopupLocalConfig().getConfigs().keys()].filter(key => !scheduledPopups.has(key)),
  firstUse: Object.values(PopupContentKey).filter(key => !popupContents.find(key)),
});

/** A dialog takes the popup's place: at most once a day where it is a scheduled one. */
export function registerStandIn(key: string): void {
  // The dialog's module is loaded when the popup shows, not when it is registered.
  const show = async () => {
    const { renderStandIn } = await import('./StandInPopup');
    DependencyContainer.get(ScreenStoreTypes.Dialog).show(renderStandIn(key));
  };
  // A first-use key returns here, so it does not reach the scheduled registry as well. Any other
  // key is taken for a ScheduledPopup without a check, as the cast below shows.
  if (key in PopupContentKey) return popupContents.register({ [key]: { show } });
  scheduledPopups.register(
    ScheduledPopupLocalConfig.createDialogPopupConfigWithCustomShow({
      key: key as ScheduledPopup,
      config: onceADay,
      show,
    }),
  );
}
