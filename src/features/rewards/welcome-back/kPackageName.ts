/** What the server gives to players who come back. */
export const kPackageName = 'returning_player_gift';
