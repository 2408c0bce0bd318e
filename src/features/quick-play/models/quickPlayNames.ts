/** The games, as the server and the experiments call them. */
export const QuickPlayGameType = { LightningDuel: 'duels', WordRivals: 'word_rivals' } as const;
export type QuickPlayGameType = (typeof QuickPlayGameType)[keyof typeof QuickPlayGameType];

/** Where home's card can lead. */
export const QuickPlayNavigationTarget = { ...QuickPlayGameType, Lobby: 'lobby' } as const;
export type QuickPlayNavigationTarget = (typeof QuickPlayNavigationTarget)[keyof typeof QuickPlayNavigationTarget];
