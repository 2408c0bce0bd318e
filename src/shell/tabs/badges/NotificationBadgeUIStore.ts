import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes } from '@/core/container';
import type { INotificationBadgeUIStore } from '@/ui/controls/INotificationBadgeUIStore';

/** Decides which badges may show: all but those that the servers have switched off. */
export class NotificationBadgeUIStore extends InjectableBase implements INotificationBadgeUIStore {
  constructor(private readonly configStore = inject(DomainStoreTypes.Config)) {
    super(ScreenStoreTypes.NotificationBadge);
    this.awaitDependenciesAndInit();
  }

  /** Observable. A badge without a key cannot be switched off. */
  isBadgeEnabled(badgeKey?: string | null): boolean {
    return !badgeKey || !this.configStore.getValue('DisabledNotificationBadges').includes(badgeKey);
  }
}
