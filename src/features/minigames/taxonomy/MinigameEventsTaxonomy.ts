import { boardCounts } from './boardCounts';
import { getBuythroughTaxonomySource, getOutOfResourcesNavigationSource } from './counters';
import { dooberCounts } from './dooberCounts';
import { eventCounts } from './eventCounts';
import { firstUseCounts } from './firstUseCounts';

/**
 * What players do with minigames. `attribute` is the event's `eventIdAndStageForTaxonomy` and `value` its
 * `resourceAmount`, unless a method says otherwise.
 */
export const MinigameEventsTaxonomy = {
  ...eventCounts,
  ...dooberCounts,
  ...boardCounts,
  ...firstUseCounts,
  getBuythroughTaxonomySource,
  getOutOfResourcesNavigationSource,
};
