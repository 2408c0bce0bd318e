/** For the native part's own developers. */
export interface RNDebugMenu {
  showDebugMenu(): void;
}
