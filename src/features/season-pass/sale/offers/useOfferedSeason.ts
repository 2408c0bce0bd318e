import { DomainStoreTypes } from '@/core/container';
import { useDependency } from '@/ui/hooks/useDependency';
import type { PersonalDooberEventChallengeModel } from '../../models/PersonalDooberEventChallengeModel';
import { useDialogSeason } from '../frame/useDialogSeason';

/**
 * An offer is for the season with which it has opened, and for those who lack the VIP side and can pay for it now: it
 * closes when any of this changes.
 */
export function useOfferedSeason(): PersonalDooberEventChallengeModel | null {
  const { hasActiveChallenge, hasVIPForCurrentSeason } = useDependency(DomainStoreTypes.SeasonPass);
  const { isOnline } = useDependency(DomainStoreTypes.Connectivity);
  return useDialogSeason(!hasActiveChallenge || hasVIPForCurrentSeason || !isOnline);
}
