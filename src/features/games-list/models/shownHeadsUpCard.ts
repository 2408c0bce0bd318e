/*
 * Picks at most one card, the lowest rank first.
 */
import { computed } from 'mobx';
import { headsUpCards, type HeadsUpCard } from '../slots';

const shown = computed((): HeadsUpCard | undefined => {
  const cards = headsUpCards.all().toSorted((one, other) => one.rank - other.rank);
  // An undefined answer also ends the search, so no later card shows in its place meanwhile.
  const first = cards.find(card => card.isEnabled() !== false);
  return first?.isEnabled() ? first : undefined;
});

/** The card that hangs over home's list. Observable. */
export const shownHeadsUpCard = (): HeadsUpCard | undefined => shown.get();
