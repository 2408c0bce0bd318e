/** Sides of the stages' cells, and the heights of their titles. In points. */
export const kMinigameRewardCellSize = 94;
export const kMinigameRewardCellCurrentSize = 126;
export const kMinigameRewardCellHeaderSize = 25;
export const kMinigameRewardCellCurrentHeaderSize = 31;
/** From one cell to the next. */
export const kWayLength = 26;

/** Begins the names of the events that open a stage's tooltip; its number from 0 follows. */
export const kTooltipEventPrefix = 'ShowMinigameEventsStageRewardTooltip';
