import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { TooltipUIStore } from '../tooltip/TooltipUIStore';
import { PopupEventsStore } from './first-use/PopupEventsStore';
import { PopupEventsUIStore } from './first-use/PopupEventsUIStore';
import { PopupStore } from './PopupStore';
import { ScheduledPopupStore } from './ScheduledPopupStore';

/** Popups, and the tooltips that wait their turn among them. */
export function registerPopups(): void {
  DependencyContainer.bind(DomainStoreTypes.PopupEvents, PopupEventsStore)
    .bind(ScreenStoreTypes.Popup, PopupStore)
    .bind(ScreenStoreTypes.PopupEvents, PopupEventsUIStore)
    .bind(ScreenStoreTypes.ScheduledPopup, ScheduledPopupStore)
    .bind(ScreenStoreTypes.Tooltip, TooltipUIStore);
}
