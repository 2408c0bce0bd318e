/** What notices and links ask of the games list. */
export interface GameSections {
  getGamesInSection(section: 'YourTurn' | 'TheirTurn'): readonly { readonly id: number }[];
}
