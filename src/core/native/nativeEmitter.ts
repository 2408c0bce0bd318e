import { NativeEventEmitter, NativeModules } from 'react-native';

type Source = ConstructorParameters<typeof NativeEventEmitter>[0];

interface NativeEmitter {
  addListener<Body>(event: string, listener: (body: Body) => void): { remove(): void };
}

/** The events of a module of the native part, where this build has it. */
export const nativeEmitter = (name: string): NativeEmitter | undefined => {
  const source = (NativeModules as Record<string, Source>)[name];
  return source ? (new NativeEventEmitter(source) as NativeEmitter) : undefined;
};
