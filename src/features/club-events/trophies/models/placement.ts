/** Where trophies appear before they fly, on the screen's width. */
export const TrophyHorizontalPosition = { Left: 'Left', Middle: 'Middle' } as const;
export type TrophyHorizontalPosition = (typeof TrophyHorizontalPosition)[keyof typeof TrophyHorizontalPosition];

/** On its height. */
export const HudVerticalPosition = { Top: 'Top', Middle: 'Middle' } as const;
export type HudVerticalPosition = (typeof HudVerticalPosition)[keyof typeof HudVerticalPosition];

const kQuarter = 0.25;
const kHalf = 0.5;

/** As shares of the area. */
export const placesAcross = { Left: kQuarter, Middle: kHalf } as const;
export const placesDown = { Top: kQuarter, Middle: kHalf } as const;
