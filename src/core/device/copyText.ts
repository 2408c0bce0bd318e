import { nativeModule } from '../native/nativeModule';

export interface RNClipboard {
  setString(text: string): void;
}

/** Puts a text on the device's clipboard. */
export const copyText = (text: string): void => nativeModule<RNClipboard>('RNClipboard')?.setString?.(text);
