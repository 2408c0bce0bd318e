import { useEffect, useEffectEvent, useState } from 'react';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import type { PersonalDooberEventChallengeModel } from '../../models/PersonalDooberEventChallengeModel';

/**
 * The season that a dialog is about: the one with which it has opened, until it has gone. It closes when another one runs,
 * or none, or when it is pointless for another reason. Developers open some without a season. For observers.
 */
export function useDialogSeason(isPointless = false): PersonalDooberEventChallengeModel | null {
  const controller = useDialogController();
  const { currentSeasonPassChallenge, hasActiveChallenge } = DependencyContainer.get(DomainStoreTypes.SeasonPass);
  const [season] = useState(currentSeasonPassChallenge);
  const isOver = season?.id !== currentSeasonPassChallenge?.id || (season !== null && !hasActiveChallenge);
  const shouldClose = isOver || isPointless;
  const leave = useEffectEvent(() => {
    if (shouldClose) void controller?.dismiss();
  });
  useEffect(() => leave(), [shouldClose]);
  return season;
}
