/** The looks of cells and cards that offer an opponent. */
export enum MatchMakingCellTypes {
  Discover = 'Discover',
  ModeOrOther = 'ModeOrOther',
  PlayNow = 'PlayNow',
  Social = 'Social',
  NonMatchMaking = 'NonMatchMaking',
  PartyYourTeam = 'PartyYourTeam',
  PartyOpposingTeam = 'PartyOpposingTeam',
  Rematch = 'Rematch',
}
