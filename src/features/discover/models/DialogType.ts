/** The players whose cards a dialog shows. */
export enum DialogType {
  Discover = 'Discover',
  /** The players of a team game. */
  Party = 'Party',
}
