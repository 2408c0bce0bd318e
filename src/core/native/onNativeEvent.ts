import { NativeEventEmitter, NativeModules } from 'react-native';

type Emitting = ConstructorParameters<typeof NativeEventEmitter>[0];

/** Calls the listener for each event of a native module, where there is one. Answers how to stop. */
export function onNativeEvent<Body>(module: string, event: string, listener: (body: Body) => void): () => void {
  const source = (NativeModules as Record<string, Emitting>)[module];
  if (!source) return () => {};
  const subscription = new NativeEventEmitter(source).addListener(event, listener as (body: unknown) => void);
  return () => subscription.remove();
}
