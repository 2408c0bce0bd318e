import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { nativeModule } from '@/core/native/nativeModule';

/**
 * Whether other companies may hear of the player: not before players have told their age where the law asks for it,
 * and never of players who are too young. Observable.
 */
export const mayTellOthers = (): boolean => DependencyContainer.find(ScreenStoreTypes.AgeGate)?.isClear ?? false;

/** Another company's module in the native part, or nothing while that company may not hear of the player. */
export const otherCompany = <Module extends object>(name: string): Partial<Module> | undefined =>
  mayTellOthers() ? nativeModule<Module>(name) : undefined;
