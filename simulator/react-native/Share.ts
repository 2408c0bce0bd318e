import { shareSheet } from '../device/shareSheet';

interface Content {
  readonly message?: string;
  readonly url?: string;
}

const sharedAction = 'sharedAction';
const dismissedAction = 'dismissedAction';

/** Browsers share otherwise than devices, and some not at all. */
export const Share = {
  sharedAction,
  dismissedAction,
  async share({ message, url }: Content): Promise<{ action: string }> {
    const isShared = await shareSheet.open([message, url].filter(Boolean).join(' '));
    return { action: isShared ? sharedAction : dismissedAction };
  },
} as const;
