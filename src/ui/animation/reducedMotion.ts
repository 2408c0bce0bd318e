import { observable, runInAction } from 'mobx';
import { AccessibilityInfo } from 'react-native';

const reduced = observable.box(false);
const set = (value: boolean) => runInAction(() => reduced.set(value));

AccessibilityInfo.isReduceMotionEnabled().then(set, () => {});
AccessibilityInfo.addEventListener('reduceMotionChanged', set);

/** Whether the player asked the device for less motion: things then fade in their place. Observable. */
export const isMotionReduced = (): boolean => reduced.get();
