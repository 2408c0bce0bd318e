import type { MinigameEvent } from '../../models/MinigameEvent';

/** Players who can play, or do, have nothing to earn now. */
export const actionButtonsDisabled = ({
  hasEnoughResourcesToPlay,
  hasPayToPlayMinigameInProgress,
  isPayToPlay,
}: MinigameEvent): boolean => isPayToPlay && (hasPayToPlayMinigameInProgress || hasEnoughResourcesToPlay);
