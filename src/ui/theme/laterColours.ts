/** Colours of features to come. Nothing reads them yet: each moves into its feature when that is built. */

/** The gradient behind the screens that offer to remove ads. */
export const AdsBackgroundColor = { GradientStart: '#770AFC', GradientEnd: '#EC8370' } as const;
