/** What controls and dialogs ask of the navigation service. */
export interface ShellNavigation {
  navigateBack(): void;
  /** To the first screen, with every dialog closed. */
  dismissAllSecondaryScreensAndDialogs(): Promise<void>;
  /** Observable. */
  readonly isShowingWebViewModal: boolean;
}
