/** Pages for what players have won, for dialogs, which load when they are first shown. */
export { RewardsOverlay } from './boxes/RewardsOverlay';
export { carouselNextButton, carouselPrevButton } from './looks/carouselButtons';
export { type FrameReward, FrameRewards } from './looks/FrameRewards';
export { LooksStage, type LooksStageProps, useLeave } from './looks/LooksStage';
export { TilesetRewards } from './looks/TilesetRewards';
