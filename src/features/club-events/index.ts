import { registerLeagues } from './leagues/registerLeagues';
import { registerSharedGoals } from './shared-goals/registerSharedGoals';
import { registerStore } from './store/registerStore';
import { registerTrophies } from './trophies/registerTrophies';

export { HudVerticalPosition, TrophyHorizontalPosition } from './trophies/models/placement';

/** What clubs do together: they play against each other, win trophies for that, and buy what it brings. */
export function registerClubEvents(): void {
  registerLeagues();
  registerTrophies();
  registerStore();
  registerSharedGoals();
}
