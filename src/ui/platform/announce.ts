import { useEffect } from 'react';
import { AccessibilityInfo } from 'react-native';
import { withoutMarks } from '../controls/HighlightText';

/**
 * Says something to players who hear the screen, after what is being said. It is for what comes or changes by itself:
 * iPhones know no live regions.
 */
export const announce = (text: string): void =>
  AccessibilityInfo.announceForAccessibilityWithOptions(withoutMarks(text), { queue: true });

/** Announces a text when it comes and when it changes. With a delay, in milliseconds, only if it still holds then. */
export function useAnnouncement(text: string | undefined, delay = 0): void {
  useEffect(() => {
    if (!text) return undefined;
    if (!delay) return announce(text);
    const timer = setTimeout(() => announce(text), delay);
    return () => clearTimeout(timer);
  }, [text, delay]);
}

let isOn = false;
const setOn = (value: boolean) => void (isOn = value);

AccessibilityInfo.isScreenReaderEnabled().then(setOn, () => {});
AccessibilityInfo.addEventListener('screenReaderChanged', setOn);

/** Whether the device reads the screen aloud: it takes such a player longer to reach a button. */
export const isScreenReaderOn = (): boolean => isOn;
