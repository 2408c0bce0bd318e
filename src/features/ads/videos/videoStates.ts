import { names } from '@/core/utils/names';

/** How far the next film is. */
export const WatchToEarnAdLoadingState = names('Idle', 'Loading', 'LoadSuccess', 'LoadFail');
export type WatchToEarnAdLoadingState = keyof typeof WatchToEarnAdLoadingState;

/** What has become of the film on screen. */
export const WatchToEarnAdDisplayState = names('Idle', 'Displaying', 'DisplaySuccess', 'DisplayDecline', 'DisplayFail');
export type WatchToEarnAdDisplayState = keyof typeof WatchToEarnAdDisplayState;

export const WatchToEarnShowResult = names('Success', 'FailNoPrecache', 'FailNoCredit');
export type WatchToEarnShowResult = keyof typeof WatchToEarnShowResult;
