/*
 * Opens the debug dialogs by handing the dialog store a function that renders the wanted one, with
 * the store looked up on each call and the challenge id passed on to the board's dialog.
 */
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { MinigameEventDebugDialog } from './MinigameEventDebugDialog';
import { MinigameEventDooberDebugDialog } from './MinigameEventDooberDebugDialog';
import { MinigameEventGameDebugDialog } from './MinigameEventGameDebugDialog';

const dialogs = () => DependencyContainer.get(ScreenStoreTypes.Dialog);

export const showEventDialog = () => dialogs().show(() => <MinigameEventDebugDialog />);
export const showDooberDialog = () => dialogs().show(() => <MinigameEventDooberDebugDialog />);
export const showGameDialog = (challengeId: number) =>
  dialogs().show(() => <MinigameEventGameDebugDialog challengeId={challengeId} />);
