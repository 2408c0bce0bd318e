/*
 * Registers the defaults of the mail experiment and binds the messaging service and the two mail
 * stores to their tokens, the defaults first because both stores depend on values of that
 * experiment.
 */
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { experimentRegistry } from '@/core/experiments/ExperimentDefaults';
import { EmailOptInStore } from './EmailOptInStore';
import { EmailOptInUIStore } from './EmailOptInUIStore';
import { experimentDefaults } from './experimentDefaults';
import { MessagingService } from './MessagingService';

export function registerMails(): void {
  experimentRegistry.register(experimentDefaults);
  DependencyContainer.bind(ServiceTypes.Messaging, MessagingService)
    .bind(DomainStoreTypes.EmailOptIn, EmailOptInStore)
    .bind(ScreenStoreTypes.EmailOptIn, EmailOptInUIStore);
}
