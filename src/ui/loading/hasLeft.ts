import { type ContentSurfacingController, SurfacingStatus } from '../dialog/stack/ContentSurfacingController';

/** The result of a loading dialog that the player has closed. */
export const kLeft = 'left';

/** Whether the player no longer waits for what a loading dialog stood for: nothing opens over what they do now. */
export const hasLeft = (loading: ContentSurfacingController | undefined): boolean => loading?.result === kLeft;

/**
 * The same, also where a link or a notice has led the player elsewhere, which closes all dialogs. To be asked before the
 * work that they waited for closes the dialog itself.
 */
export const hasGoneOn = (loading: ContentSurfacingController | undefined): boolean =>
  loading !== undefined && loading.status >= SurfacingStatus.AnimatingOut;
