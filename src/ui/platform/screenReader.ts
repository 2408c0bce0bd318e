import { AccessibilityInfo } from 'react-native';

let isOn = false;
const set = (value: boolean) => void (isOn = value);

AccessibilityInfo.isScreenReaderEnabled().then(set, () => {});
AccessibilityInfo.addEventListener('screenReaderChanged', set);

/** Whether the device reads the screen aloud: it takes such a player longer to reach a button. */
export const isScreenReaderOn = (): boolean => isOn;
