import { DependencyContainer, DomainStoreTypes } from '@/core/container';

export const settingsStore = () => DependencyContainer.get(DomainStoreTypes.Settings);
export const userStore = () => DependencyContainer.get(DomainStoreTypes.User);
