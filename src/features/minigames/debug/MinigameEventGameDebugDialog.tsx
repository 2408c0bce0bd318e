import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { DebugDialogUtils } from '@/debug/controls/DebugDialogUtils';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { useDependency } from '@/ui/hooks/useDependency';

const kFlips = 10;

/** Over an event's board: has its tiles turn by themselves, begins the stage anew and brings flips. */
export const MinigameEventGameDebugDialog = observer(function MinigameEventGameDebugDialog({
  challengeId,
}: {
  challengeId: number;
}) {
  const controller = useDialogController();
  const eventEmitterService = useDependency(ServiceTypes.EventEmitter);
  const events = useDependency(DomainStoreTypes.MinigameEvents);
  const boards = useDependency(DomainStoreTypes.MinigameEventsGame);
  const around = useDependency(ScreenStoreTypes.MinigameEventsGame);
  /** The board has to be free for what comes. */
  const closeAnd = (act: () => unknown) => async () => {
    await controller?.dismiss();
    act();
  };
  const turnOver = (isSparksOnly: boolean) =>
    closeAnd(() => eventEmitterService.emit(AppEvents.MinigameEventsAutoPlayCheat, isSparksOnly));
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
