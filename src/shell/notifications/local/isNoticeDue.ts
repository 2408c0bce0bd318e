import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import type { LocalNotificationIdentifier } from './LocalNotificationIdentifier';

/** Whether the time of a scheduled notice has come, though it may wait for the morning. */
export function isNoticeDue(identifier: LocalNotificationIdentifier): boolean {
  const { identifiersModel, plannedNotices } = DependencyContainer.get(DomainStoreTypes.LocalNotification);
  const id = identifiersModel.getExistingUniqueNotificationId(identifier);
  const planned = id === undefined ? undefined : plannedNotices.get(id);
  return planned !== undefined && Number(planned.notification.date) <= Date.now();
}
