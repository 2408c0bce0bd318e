/** The kind under which the tab and the carousel list flash events. */
export const kFlashEvents = 'FlashEvents';
