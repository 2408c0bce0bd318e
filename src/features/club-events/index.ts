import { registerLeagues } from './leagues/registerLeagues';
import { registerTrophies } from './trophies/registerTrophies';

export { HudVerticalPosition, TrophyHorizontalPosition } from './trophies/models/placement';

/** What clubs do together: they play against each other, and win trophies for that. */
export function registerClubEvents(): void {
  registerLeagues();
  registerTrophies();
}
