import type { ContentSurfacingController } from '../dialog/stack/ContentSurfacingController';

/** The result of a loading dialog that the player has closed. */
export const kLeft = 'left';

/** Whether the player no longer waits for what a loading dialog stood for: nothing opens over what they do now. */
export const hasLeft = (loading: ContentSurfacingController | undefined): boolean => loading?.result === kLeft;
