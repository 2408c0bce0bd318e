/** Measures that the flows of rewards share, in points. */
export const kRewardsFlowProgressBarPaddingLeft = 41;
export const kRewardsFlowProgressBarPaddingRight = 65;
export const kRewardsFlowDooberDestinationY = 175;
export const kRewardsFlowDooberSize = 125;

/** From the tray of boxes to the lower edge, and to its first box. */
export const kRewardsFlowMysteryBoxTrayMargin = 11;
export const kRewardsFlowMysteryBoxTrayItemSize = { height: 100, width: 90 } as const;

/** Where an opened box stands below the rewards, seen from the middle of a screen. */
export const mysteryBoxFooterPosition = (screenHeight: number) => ({ x: 0, y: screenHeight * 0.5 - 150 });
