/** What the notices ask of the games list. */
export interface GameSections {
  getGamesInSection(section: 'YourTurn' | 'TheirTurn'): readonly unknown[];
}
