import { DomainStoreTypes } from '@/core/container';
import { useDependency } from '@/ui/hooks/useDependency';
import type { PersonalDooberEventChallengeModel } from '../../models/PersonalDooberEventChallengeModel';
import { useDialogSeason } from '../frame/useDialogSeason';

/** An offer is for those who lack the VIP side, and for the season with which it has opened: it closes when either changes. */
export const useOfferedSeason = (): PersonalDooberEventChallengeModel | null =>
  useDialogSeason(useDependency(DomainStoreTypes.SeasonPass).hasVIPForCurrentSeason);
