/** The kinds of things that a box may hold, as the server names them. */
export enum PreviewItemType {
  Coin = 'coin',
  CustomTile = 'tiles',
  Foresight = 'foresight_powerup',
  Invalid = '',
  Powerup = 'powerup',
  ProfileFrame = 'profile_frame',
  SoloChallenge = 'sc_ticket',
}
