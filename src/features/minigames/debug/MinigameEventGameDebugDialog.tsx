/*
 * Offers debug actions for the board of one event, given by its challenge id. Rows that act on the
 * board itself go through `closeAnd`, which dismisses this dialog first, while granting flips and
 * the two switches work with the dialog left open. Turning tiles is not done here but asked for by
 * an event on the shared emitter. That event's payload type is declared at the end.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { DebugDialogUtils } from '@/debug/controls/DebugDialogUtils';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';

/**
 * Used for both the button's text and the amount granted, so the two cannot drift apart.
 */
const kFlips = 10;

/** Over an event's board: has its tiles turn by themselves, begins the stage anew and brings flips. */
export const MinigameEventGameDebugDialog = observer(function MinigameEventGameDebugDialog({
  challengeId,
}: {
  challengeId: number;
}) {
  const controller = useDialogController();
  const eventEmitterService = DependencyContainer.get(ServiceTypes.EventEmitter);
  const events = DependencyContainer.get(DomainStoreTypes.MinigameEvents);
  const boards = DependencyContainer.get(DomainStoreTypes.MinigameEventsGame);
  const around = DependencyContainer.get(ScreenStoreTypes.MinigameEventsGame);
  /** The board has to be free for what comes. */
  const closeAnd = (act: () => unknown) => async () => {
    // Without a controller there is nothing to wait for and `act` still runs. A rejected dismissal
    // keeps it from running.
    await controller?.dismiss();
    act();
  };
  // The flag is the event's only argument: false for 'Letters', true for 'Sparks'.
  const turnOver = (isSparksOnly: boolean) =>
    closeAnd(() => eventEmitterService.emit(AppEvents.MinigameEventsAutoPlayCheat, isSparksOnly));
  // Built again on each render, which is how the labels of the two switches pick up their new
  // values.
  const rows = [
    {
      label: 'Turn Over',
      buttons: [
        { text: 'Letters', onPress: turnOver(false) },
        { text: 'Sparks', onPress: turnOver(true) },
      ],
    },
    {
      label: 'Stage',
      buttons: [{ text: 'Begin Anew', onPress: closeAnd(() => boards.debugResetCurrentStage(challengeId)) }],
    },
    {
      label: 'Flips',
      buttons: [{ text: `+${kFlips}`, onPress: () => events.debugGrantResources(challengeId, kFlips) }],
    },
    {
      label: `Tiles Tell (${String(around.debugViewsEnabled)})`,
      buttons: [{ text: 'Toggle', onPress: () => around.toggleDebugViews() }],
    },
    {
      label: `Ads (${String(around.debugAdsEnabled)})`,
      buttons: [{ text: 'Toggle', onPress: () => around.toggleDebugAds() }],
    },
  ];
  return (
    <StandardDialog
      title="Minigame Board"
      middleContent={
        <View>{rows.map(({ buttons, label }) => DebugDialogUtils.buildRowTextButtons(label, buttons, label))}</View>
      }
    />
  );
});

/**
 * Adds this event to the shared payload map for the type checker. It has no effect at run time,
 * and the tuple has to match what `turnOver` emits.
 */
declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [AppEvents.MinigameEventsAutoPlayCheat]: [isSparksOnly: boolean];
  }
}
