import { shareSheet } from '../device/shareSheet';

interface Content {
  readonly message?: string;
  readonly url?: string;
}

/** The app that the player has picked: only iOS says it. */
const kApp = 'com.apple.UIKit.activity.Message';

const sharedAction = 'sharedAction';
const dismissedAction = 'dismissedAction';

/** Browsers share otherwise than devices, and some not at all. */
export const Share = {
  sharedAction,
  dismissedAction,
  async share({ message, url }: Content): Promise<{ action: string; activityType?: string }> {
    const isShared = await shareSheet.open([message, url].filter(Boolean).join(' '));
    return isShared ? { action: sharedAction, activityType: kApp } : { action: dismissedAction };
  },
} as const;
