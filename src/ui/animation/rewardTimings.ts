/** When the parts of a reward's dialog come in, and how long they take, in milliseconds. */
export const kDialogTitleAnimationDelay = 200;
export const kDialogZoomAnimationDuration = 400;
export const kDialogButtonAnimationDelay = 1700;
export const kDialogFadeAnimationDuration = 1600;
/** When its progress bar begins to fill. */
export const kRewardsFlowBarAnimationDelay = 1700;
export const kDialogCenterAnimationDelay = 700;
export const kDialogMessageAnimationDelay = 1200;

/** A reward grows to its size; the next one begins a step later. */
export const kRewardsFlowPopAnimationDuration = 300;
export const kRewardsFlowRewardsPopAnimationDuration = 90;

export const kRewardsFlowFadeAnimationDuration = 1000;
export const kRewardsFlowFadeOutAnimationDuration = 500;
export const kRewardsFlowMysteryBoxDooberFadeOutDuration = 3000;
export const kRewardsFlowMysteryBoxDooberFadeInDuration = 1000;

/** The parts of a tile set's dialog. */
export const kCustomTileInfoDialogCenterAnimationDelay = 300;
export const kCustomTileInfoDialogMessageAnimationDelay = 600;
export const kCustomTileInfoDialogButtonAnimationDelay = 800;
export const kCustomTileInfoDialogAnimationDurations = 300;
