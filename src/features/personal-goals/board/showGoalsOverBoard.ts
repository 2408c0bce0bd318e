import type { ComponentType } from 'react';
import { GameUIState } from '@/core/bridge/GameUIState';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loadedWithTexts } from '@/core/text/translations';
import { GameboardNotificationDialogType, RNDialogName } from '@/features/board';
import { SeasonPassUnsupportedVersionUpdateDialog } from '@/features/season-pass';
import { BlockerType } from '@/ui/dialog/stack/DialogRequestParams';
import { findSeason } from '../neighbours';

type Load = () => Promise<{ readonly default: ComponentType }>;
export const loadGoals: Load = async () => {
  if (findSeason()?.isMinimumVersionSupported() !== false) return import('./PersonalGoalsListGameboardDialog');
  await SeasonPassUnsupportedVersionUpdateDialog.load();
  return import('./UpdateForGoals');
};
export const loadReminder: Load = () => import('./PersonalGoalsListTooltipDialog');

/** False where the player has left the game before it could open. */
async function show(load: Load, name: RNDialogName, blockerType: BlockerType): Promise<boolean> {
  const isSamePlayer = samePlayer();
  const board = DependencyContainer.get(ScreenStoreTypes.Gameboard);
  const { attachedGame } = board;
  const { default: Component } = await loadedWithTexts(load());
  if (!isSamePlayer() || board.attachedGame !== attachedGame) return false;
  const dialogs = DependencyContainer.get(ScreenStoreTypes.GameboardDialogs);
  void dialogs.showDialog(Component, { componentProps: {}, dialogParams: { name, blockerType }, key: name });
  return true;
}

export const showGoalsOverBoard = () => show(loadGoals, RNDialogName.RNPersonalGoalsListDialog, BlockerType.Gameboard);

const { PersonalGoalsListGameboardReminderTooltip: kReminder } = GameboardNotificationDialogType;

/**
 * It has waited among the popups: meanwhile another one may have spoken, or the goal is reached. After the end of a game
 * the result covers its place, and the board asks for a reminder of its own once the player has seen it.
 */
function isStillDue(): boolean {
  const isOver = DependencyContainer.get(ScreenStoreTypes.Gameboard).gameUIState?.gameState === GameUIState.EOG;
  const goals = DependencyContainer.get(ScreenStoreTypes.PersonalGoals);
  const isForDevelopers = DependencyContainer.get(ScreenStoreTypes.GameboardDialogs)
    .getDebugDialogKeys()
    .includes(kReminder);
  return (
    isForDevelopers ||
    (!isOver && (goals.shouldShowGameboardReminderTooltip || goals.shouldShowGameboardReminderTooltipAfterMove))
  );
}

export const showGameboardReminderTooltip = async (): Promise<boolean> =>
  isStillDue() && show(loadReminder, RNDialogName.RNPersonalGoalsListTooltipDialog, BlockerType.None);
