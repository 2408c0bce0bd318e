import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { headsUpCards } from '@/features/games-list';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { featurePart } from '@/ui/featurePart';
import { kHangingCardRoom } from '@/ui/layout/HangingCard';
import { SeasonPassUnsupportedVersionUpdateDialog } from '../slots';

const SeasonPassHudCellPart = featurePart('SeasonPassHudCell', () => import('./SeasonPassHudCell'));

/** The card that leads from home to the season, and to the goals. */
export function registerSeasonOnHome(): void {
  SeasonPassUnsupportedVersionUpdateDialog.register(() => import('./SeasonPassUnsupportedVersionUpdateDialog'));
  headsUpCards.register({ rank: 1, isEnabled, Card: SeasonPassHudCellPart, ...kHangingCardRoom });
}

/** What held for the player at the last launch holds until the servers say something else. */
function isEnabled(): boolean | undefined {
  if (SkuUtils.isLrm2SeasonPassDisabled) return false;
  const season = DependencyContainer.find(DomainStoreTypes.SeasonPass);
  const goals = DependencyContainer.find(DomainStoreTypes.PersonalGoals);
  if (!season?.initialized || !goals?.initialized) return undefined;
  const { isEnabled: hasSeasons, runningSeason } = season;
  if (runningSeason) return true;
  // The goals have a card of their own until it is known whether a new player has seasons, and where the server doesn't tell
  // which one runs.
  return hasSeasons && isSwitchKnown() && (runningSeason === null || goals.told.isListAwaited);
}

/** Not everybody is in one of the experiment's groups. */
function isSwitchKnown(): boolean {
  const optimizationStore = DependencyContainer.get(DomainStoreTypes.Optimization);
  const { variant } = optimizationStore.getOptimization(ColdLaunchOptimizations.SeasonPass);
  return variant !== undefined || optimizationStore.isAvailableFromNetwork;
}
