import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes } from '@/core/container';
import { DeepLinkAction } from '@/shell/links/vocabulary/deepLinkNames';
import { DeepLinkScreen } from '@/shell/links/vocabulary/DeepLinkScreen';
import type { LocalNotificationIdentifier } from '@/shell/notifications/local/LocalNotificationIdentifier';
import type { LocalNotificationConfig } from '@/shell/notifications/local/LocalNotificationProvider';
import { WOTDNotificationType } from '@/shell/notifications/local/notificationTypes';
import { reminderTextOf } from './WOTDStore';

/** What the reminders of the word of the day say, and where they lead. */
export class WOTDUIStore extends InjectableBase {
  constructor(
    private readonly wotdStore = inject(DomainStoreTypes.WOTD),
    private readonly deepLinkStore = inject(ScreenStoreTypes.DeepLink),
  ) {
    super(ScreenStoreTypes.WOTD);
    this.awaitDependenciesAndInit();
  }

  getLocalNotificationConfig({ type }: LocalNotificationIdentifier): LocalNotificationConfig | null {
    return type === WOTDNotificationType.TodaysWord ? this.todaysWord : null;
  }

  private readonly todaysWord: LocalNotificationConfig = {
    info: () => ({ message: reminderTextOf(this.wotdStore.word) }),
    action: () => {
      const { word } = this.wotdStore;
      return this.deepLinkStore.handleParameters({
        qv_action: DeepLinkAction.Navigate,
        qv_screen: DeepLinkScreen.Dictionary,
        qv_user_authentication_not_required: true,
        qv_wait_for_optimizations: true,
        ...(word && { qv_word: word }),
      });
    },
  };
}

declare module '@/core/container/Token' {
  interface Bound {
    WOTDUIStore: WOTDUIStore;
  }
}
