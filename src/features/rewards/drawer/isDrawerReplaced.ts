import { shownHeadsUpCard } from '@/features/games-list';

export const kDrawerRank = 3;

/** Home shows another card in the drawer's place. Observable. */
export const isDrawerReplaced = (): boolean => (shownHeadsUpCard()?.rank ?? kDrawerRank) < kDrawerRank;
