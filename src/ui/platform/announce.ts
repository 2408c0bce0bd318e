import { useEffect } from 'react';
import { AccessibilityInfo } from 'react-native';

/**
 * Says something to players who hear the screen, after what is being said. It is for what comes or changes by itself:
 * iPhones know no live regions.
 */
export const announce = (text: string): void =>
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });

/** Announces a text when it comes and when it changes. */
export function useAnnouncement(text: string | undefined): void {
  useEffect(() => {
    if (text) announce(text);
  }, [text]);
}
