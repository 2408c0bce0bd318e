import { useEffect, useState } from 'react';
import { DomainStoreTypes } from '@/core/container';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { useDependency } from '@/ui/hooks/useDependency';
import type { PersonalDooberEventChallengeModel } from '../../models/PersonalDooberEventChallengeModel';

/**
 * An offer holds for the season with which it has opened, and for those who lack the VIP side: it closes when either changes.
 * Answers that season, or nothing where there was none to begin with.
 */
export function useOfferedSeason(): PersonalDooberEventChallengeModel | null {
  const controller = useDialogController();
  const { currentSeasonPassChallenge, hasActiveChallenge, hasVIPForCurrentSeason } = useDependency(
    DomainStoreTypes.SeasonPass,
  );
  const [season] = useState(currentSeasonPassChallenge);
  const isOver =
    !season || season.id !== currentSeasonPassChallenge?.id || !hasActiveChallenge || hasVIPForCurrentSeason;
  useEffect(() => {
    if (isOver) void controller?.dismiss();
  }, [isOver]);
  return season;
}
