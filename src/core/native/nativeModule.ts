import { NativeModules } from 'react-native';
import type { OthersModule, OwnModule } from './moduleNames';

const find = <Module extends object>(name: string): Partial<Module> | undefined =>
  (NativeModules as Record<string, Partial<Module> | undefined>)[name] ?? undefined;

/** A module of the app's native part, or nothing where this build has none. Its methods may be missing too. */
export const nativeModule = <Module extends object>(name: OwnModule): Partial<Module> | undefined => find(name);

/** One that another company hears through, if that company may. Features ask `otherCompany` for it, which knows. */
export const othersModule = <Module extends object>(
  name: OthersModule,
  mayHear: boolean,
): Partial<Module> | undefined => (mayHear ? find(name) : undefined);
