/** The gradient behind the screens that offer to remove ads. */
export const AdsBackgroundColor = { GradientStart: '#770afc', GradientEnd: '#ec8370' } as const;
