import { host } from './engine';

type Emitter = { emit(event: string, ...values: unknown[]): void };
type Callables = {
  AppRegistry: { runApplication(name: string, parameters: object): void };
  RCTDeviceEventEmitter: Emitter;
};

const factories: { [Name in keyof Callables]?: () => Callables[Name] } = {};

/** The native part's way into the script: what React Native has registered for it. */
export const callable = <Name extends keyof Callables>(name: Name): Callables[Name] => factories[name]!();

export const emit = (event: string, ...values: unknown[]): void =>
  callable('RCTDeviceEventEmitter').emit(event, ...values);

export function installCallables(): void {
  host.RN$Bridgeless = true;
  host.RN$registerCallableModule = (name: keyof Callables, factory: () => never) => (factories[name] = factory);
}
