import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { experimentRegistry } from '@/core/experiments/ExperimentDefaults';
import { LocalNotificationStore } from './local/LocalNotificationStore';
import { experimentDefaults } from './push-opt-in/experimentDefaults';
import { IncentivizedNotificationRemoteStore } from './push-opt-in/IncentivizedNotificationRemoteStore';
import { IncentivizedNotificationUIStore } from './push-opt-in/IncentivizedNotificationUIStore';

/** The notifications that the app sets itself, and the coins for players who allow them. */
export function registerNotifications(): void {
  experimentRegistry.register(experimentDefaults);
  DependencyContainer.bind(DomainStoreTypes.LocalNotification, LocalNotificationStore)
    .bind(DomainStoreTypes.IncentivizedNotification, IncentivizedNotificationRemoteStore)
    .bind(ScreenStoreTypes.IncentivizedNotification, IncentivizedNotificationUIStore);
}
