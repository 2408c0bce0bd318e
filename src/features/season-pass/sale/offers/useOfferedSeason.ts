import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import type { PersonalDooberEventChallengeModel } from '../../models/PersonalDooberEventChallengeModel';
import { useDialogSeason } from '../frame/useDialogSeason';

/**
 * An offer is for the season with which it has opened, and for those who lack the VIP side and can pay for it now: it
 * closes when any of this changes.
 */
export function useOfferedSeason(): PersonalDooberEventChallengeModel | null {
  const { hasActiveChallenge, hasVIPForCurrentSeason } = DependencyContainer.get(DomainStoreTypes.SeasonPass);
  const { isOnline } = DependencyContainer.get(DomainStoreTypes.Connectivity);
  return useDialogSeason(!hasActiveChallenge || hasVIPForCurrentSeason || !isOnline);
}
