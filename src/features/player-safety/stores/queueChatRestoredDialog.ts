import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loadedWithTexts } from '@/core/text/translations';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import type { PlayerSafetyUIStore } from './PlayerSafetyUIStore';

/** By its turn among the popups the player may have gone on, or be doubted again: then it waits for the next time. */
export function queueChatRestoredDialog(store: PlayerSafetyUIStore, isAtHome: () => boolean): void {
  const isDue = () => store.shouldShowChatRestoredDialog && isAtHome();
  DependencyContainer.get(ScreenStoreTypes.Popup).queueDynamicPopup({
    group: PopupGroup.Owed,
    uniqueKey: 'PlayerSafetyChatRestoredDialog',
    endsWithShow: true,
    show: async () => {
      const { showChatRestoredDialog } = await loadedWithTexts(import('../dialogs/chatDialogs'));
      if (isDue()) await showChatRestoredDialog().whenDismissed;
    },
  });
}
