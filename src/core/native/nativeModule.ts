import { NativeModules } from 'react-native';

/** A module of the app's native part, or nothing where this build has none. Its methods may be missing too. */
export const nativeModule = <Module extends object>(name: string): Partial<Module> | undefined =>
  (NativeModules as Record<string, Partial<Module> | undefined>)[name] ?? undefined;
