import { AfterTurnNavigationSource } from '@/features/after-turn';
import { MinigameEventType } from '../models/minigameNames';
import { MinigameEventsFeatureTaxonomy as words, MinigameOutOfResourcesNavigationSource as Source } from './words';

const { MemoryMatch, WordHunt } = MinigameEventType;

/** Around a board: loading, dialogs, pages, first uses, rewards and ads. */
const events = { [WordHunt]: 'word_hunt_events', [MemoryMatch]: 'memory_match_events' };
/** On it: flips, outcomes and what is bought there. */
const minigames = { [WordHunt]: 'word_hunt_minigame', [MemoryMatch]: 'memory_match_minigame' };

export const getCounterEvents = (eventType: MinigameEventType): string => events[eventType];
export const getCounterEventsMinigame = (eventType: MinigameEventType): string => minigames[eventType];

const boughtAt: Readonly<Partial<Record<Source, string>>> = {
  [Source.ATUX]: words.atux,
  [Source.board]: words.oorMinigame,
  [Source.minigameATUX]: words.minigameAtux,
  [Source.landing]: words.minigameLanding,
};

/** The word for where a full meter was bought; none for one that was given. */
export const getBuythroughTaxonomySource = (source: Source): string | undefined => boughtAt[source];

export const getOutOfResourcesNavigationSource = (source: AfterTurnNavigationSource): Source =>
  source === AfterTurnNavigationSource.MinigameBoard ? Source.minigameATUX : Source.ATUX;
