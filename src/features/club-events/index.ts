import { registerLeagues } from './leagues/registerLeagues';

/** What clubs do together: so far they play against each other. */
export function registerClubEvents(): void {
  registerLeagues();
}
