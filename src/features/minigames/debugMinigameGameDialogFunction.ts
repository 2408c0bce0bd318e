import { DependencyContainer, DomainStoreTypes } from '@/core/container';

/** What a long press on a board's counters opens: nothing for players. */
export const debugMinigameGameDialogFunction = (challengeId: number): (() => void) | undefined =>
  DependencyContainer.find(DomainStoreTypes.Debug)?.supportsDebugMenu
    ? () => void import('./debug/debugDialogs').then(({ showGameDialog }) => showGameDialog(challengeId))
    : undefined;
