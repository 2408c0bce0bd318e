import { isAndroid } from '../build/isAndroid';
import { nativeModule } from '../native/nativeModule';

/** What the native module `RNAppBridge` knows of the app's memory, in megabytes. */
export interface MemoryMeter {
  getProcessMemoryUsage(): Promise<number>;
  /** The heap of Android's own runtime. */
  getJavaHeapMemoryUsage(): Promise<number>;
}

const meter = () => nativeModule<MemoryMeter>('RNAppBridge');

export const getProcessMemoryUsageMB = async (): Promise<number> => (await meter()?.getProcessMemoryUsage?.()) ?? 0;

export const getJavaHeapMemoryUsageMB = async (): Promise<number> =>
  isAndroid() ? ((await meter()?.getJavaHeapMemoryUsage?.()) ?? 0) : 0;
