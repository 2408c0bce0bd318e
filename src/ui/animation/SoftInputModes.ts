/** What Android does with the window when the keyboard opens: its own flags, for the native module `AndroidKeyboardBehavior`. */
export enum SoftInputModes {
  StateAlwaysHidden = 3,
  AdjustResize = 16,
  AdjustPan = 32,
}
