/** When the parts of a reward's dialog come in, and how long they take, in milliseconds. */
export const kDialogTitleAnimationDelay = 200;
export const kDialogZoomAnimationDuration = 400;
export const kDialogButtonAnimationDelay = 1700;
export const kDialogFadeAnimationDuration = 1600;
/** When its progress bar begins to fill. */
export const kRewardsFlowBarAnimationDelay = 1700;
