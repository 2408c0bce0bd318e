/*
 * Connects the goals feature to the board through its registries: data for the button, the two
 * dialogs, and the rule for when a reminder is due. Registering reads no goals; the functions
 * handed over look the stores up when the board calls them. The full panel blocks the board, while
 * the reminder leaves it playable.
 */
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, UtilTypes } from '@/core/container';
import { boardData, boardDialogs, dueDialogs, GameboardNotificationDialogType, RNDialogName } from '@/features/board';
import { BlockerType } from '@/ui/dialog/stack/DialogRequestParams';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import { GameboardPersonalGoalsListModel } from './GameboardPersonalGoalsListModel';
import { loadGoals, loadReminder, showGameboardReminderTooltip } from './showGoalsOverBoard';

const goals = () => DependencyContainer.get(ScreenStoreTypes.PersonalGoals);

/** The board's button for goals: its badge, its panel, and what reminds the player of it. */
export function registerGoalsOnBoard(): void {
  const { GameboardPersonalGoalsListModel: model } = UtilTypes;
  DependencyContainer.bind(model, GameboardPersonalGoalsListModel);
  boardData.register({
    personalGoalsListModel: {
      value: () => DependencyContainer.get(model).serializedModel,
      // Needs both the feature to be enabled and a game to be attached.
      isWanted: () =>
        DependencyContainer.get(DomainStoreTypes.PersonalGoals).isEnabled &&
        DependencyContainer.get(ScreenStoreTypes.Gameboard).attachedGameType !== undefined,
    },
  });
  boardDialogs.register({
    name: RNDialogName.RNPersonalGoalsListDialog,
    load: loadGoals,
    blockerType: BlockerType.Gameboard,
  });
  boardDialogs.register({
    name: RNDialogName.RNPersonalGoalsListTooltipDialog,
    load: loadReminder,
    // Asks the condition for after a game, which is separate from the two used for due dialogs
    // below.
    isReady: async () => goals().shouldShowGameboardReminderTooltipAfterGame,
    blockerType: BlockerType.None,
  });
  // The same reminder has two conditions and two places in the order, depending on whether a move
  // has just been made. Both lead to the same function, which may still decline to show it.
  dueDialogs.register({
    group: PopupGroup.Owed,
    afterMove: { place: 2, isDue: () => goals().shouldShowGameboardReminderTooltipAfterMove },
    otherwise: { place: 1, isDue: () => goals().shouldShowGameboardReminderTooltip },
    show: { [GameboardNotificationDialogType.PersonalGoalsListGameboardReminderTooltip]: showGameboardReminderTooltip },
  });
}
