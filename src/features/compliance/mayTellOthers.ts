import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import type { OthersModule } from '@/core/native/moduleNames';
import { othersModule } from '@/core/native/nativeModule';

/**
 * Whether other companies may hear of the player: not before players have told their age where the law asks for it,
 * and never of players who are too young. Observable.
 */
export const mayTellOthers = (): boolean => DependencyContainer.find(ScreenStoreTypes.AgeGate)?.isClear ?? false;

/**
 * Whether those who have heard of the player must forget them: another device may tell later that they are too young.
 * Observable.
 */
export const mustOthersForget = (): boolean => DependencyContainer.find(ScreenStoreTypes.AgeGate)?.isTooYoung ?? false;

/** Another company's module in the native part, or nothing while that company may not hear of the player. */
export const otherCompany = <Module extends object>(name: OthersModule): Partial<Module> | undefined =>
  othersModule<Module>(name, mayTellOthers());

/** The same for what has every company forget the player: a sign-out, or their age. */
export const companyThatForgets = <Module extends object>(name: OthersModule): Partial<Module> | undefined =>
  othersModule<Module>(name, true);
