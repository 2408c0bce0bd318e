/** What the notices use of stores that features bring. Each may be missing. */

export interface GameSections {
  getGamesInSection(section: 'YourTurn' | 'TheirTurn'): readonly unknown[];
}
