/** The two tabs of the screen that goals and the season share. */
export const PersonalGoalsSeasonPassTab = { Goals: 'Goals', SeasonPass: 'Season Pass' } as const;
export type PersonalGoalsSeasonPassTab = (typeof PersonalGoalsSeasonPassTab)[keyof typeof PersonalGoalsSeasonPassTab];
