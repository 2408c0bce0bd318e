/** The lower end of the week's card. */
export const WeeklyChallengeColors = { footer: '#FBE9F1', footerText: '#7A1743' } as const;

/** Behind what a player has won. */
export const EventStandingColors = { glow: '#FFCD648C' } as const;
