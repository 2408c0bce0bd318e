/*
 * Lays the simulated native modules over those of React Native for Web, so the simulated one wins
 * where both have a name.
 */
import { NativeModules as WebModules } from 'react-native-web';
import { nativeModules } from '../native';

export const NativeModules: Record<string, object> = { ...WebModules, ...nativeModules };

export const TurboModuleRegistry = {
  get: (name: string): object | null => NativeModules[name] ?? null,
  getEnforcing(name: string): object {
    const module = NativeModules[name];
    if (!module) throw new Error(`The simulated native part has no module ${name}`);
    return module;
  },
};
