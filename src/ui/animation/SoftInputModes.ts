import { nativeModule } from '@/core/native/nativeModule';

/** What Android does with the window when the keyboard opens: its own flags, for the native module `AndroidKeyboardBehavior`. */
export enum SoftInputModes {
  StateAlwaysHidden = 3,
  AdjustResize = 16,
  AdjustPan = 32,
}

interface AndroidKeyboardBehavior {
  setSoftInputMode(mode: SoftInputModes): void;
}

/** Only Android has such modes. */
export const setSoftInputMode = (mode: SoftInputModes): void =>
  nativeModule<AndroidKeyboardBehavior>('AndroidKeyboardBehavior')?.setSoftInputMode?.(mode);
