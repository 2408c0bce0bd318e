/*
 * Reports a badge once when it appears and returns a function that reports the press, both through
 * countWith, so that the two carry the same badge and the same event and level.
 */
import { useEffect, useEffectEvent } from 'react';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import type { SoloChallengeMultiType } from '../models/SoloChallengeMultiType';
import type { SoloChallengeSequence } from '../models/SoloChallengeSequence';
import { SoloChallengeTaxonomy } from '../SoloChallengeTaxonomy';

/** Counts that the player sees a badge among the prizes, and answers what the dialog's button has to do. */
export function useBadgeCounts(
  badge: { readonly badge_id: number } | undefined,
  kind: SoloChallengeMultiType,
  sequence: SoloChallengeSequence | null | undefined,
): () => void {
  // An id of 0 becomes "0", which still counts. Without a badge this stays undefined, and
  // countWith reports nothing.
  const id = badge && String(badge.badge_id);
  const countWith = (count: typeof SoloChallengeTaxonomy.trackBadgeGrantView) => {
    const store = DependencyContainer.get(DomainStoreTypes.SoloChallengeCommon).getStoreByMultiType(kind);
    if (id) count(id, store.getEventAndLevelString(sequence?.latestCompletedGoalIndex));
  };
  // Reads the newest kind and sequence without making the effect depend on them, so only another
  // id counts another view.
  const countView = useEffectEvent(() => countWith(SoloChallengeTaxonomy.trackBadgeGrantView));
  useEffect(() => countView(), [id]);
  return () => countWith(SoloChallengeTaxonomy.trackBadgeGrantClick);
}
