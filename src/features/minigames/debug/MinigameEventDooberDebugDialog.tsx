/*
 * Shows a dialog with two switches for tile points and a list of the recorded rolls, each with a
 * button that opens its game. The switches flip flags that live on two different stores, and the
 * rolls come from a ledger on the events store. All of them are read while the observer renders,
 * so a change redraws the labels and the list.
 */
import { runInAction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { DebugDialogUtils } from '@/debug/controls/DebugDialogUtils';
import { debugMenuStyles } from '@/debug/menu/debugMenuStyles';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';

/** How tiles come by their points: switches, and the last rolls with a way into their games. */
export const MinigameEventDooberDebugDialog = observer(function MinigameEventDooberDebugDialog() {
  const events = DependencyContainer.get(DomainStoreTypes.MinigameEvents);
  const screens = DependencyContainer.get(ScreenStoreTypes.MinigameEvents);
  const games = DependencyContainer.get(DomainStoreTypes.Game);
  const navigationService = DependencyContainer.get(ServiceTypes.Navigation);
  const dialogs = DependencyContainer.get(ScreenStoreTypes.Dialog);
  // The order matters: the dialogs have to be gone and the navigation back at its root before the
  // game opens on top. If the dismissal rejects, neither of the later steps runs.
  const openGame = async (gameId: number) => {
    await dialogs.dismissAll();
    navigationService.navigateToRoot();
    games.openGame(gameId);
  };
  // Flips the value found at the time of the press, not the one seen at the last render. The
  // action lets MobX accept the write and notify observers after it.
  const toggleAlerts = () => runInAction(() => (events.debugDooberAlerts = !events.debugDooberAlerts));
  const toggleGuaranteed = () =>
    runInAction(() => (screens.debugGuaranteedTileDoobers = !screens.debugGuaranteedTileDoobers));
  // The current value is part of the label, so a press turns `Alerts (false)` into `Alerts (true)`
  // on the redraw.
  const switches = [
    { label: `Alerts (${String(events.debugDooberAlerts)})`, onPress: toggleAlerts },
    { label: `Guaranteed Tiles (${String(screens.debugGuaranteedTileDoobers)})`, onPress: toggleGuaranteed },
  ];
  // An absent ledger counts as empty and shows `Last rolls: 0`. The rows below are told apart by
  // index, so two rolls of the same game do not clash.
  const rolls = events.debugDooberRollLedger ?? [];
  return (
    <StandardDialog
      title="Tile Points"
      titleTopMargin={0}
      middleContent={
        <ScrollView style={styles.list}>
          {switches.map(({ label, onPress }) =>
            DebugDialogUtils.buildRowTextButtons(label, [{ text: 'Toggle', onPress }], label),
          )}
          <Text style={debugMenuStyles.cellHeadingText}>{`Last rolls: ${rolls.length}`}</Text>
          {rolls.map(({ entry, gameId }, index) => [
            DebugDialogUtils.buildRowTextButtons(
              `Game ${gameId}`,
              [{ text: 'Open', onPress: () => openGame(gameId) }],
              `open ${index}`,
            ),
            <Text key={`roll ${index}`} style={debugMenuStyles.cellBodyText}>
              {entry}
            </Text>,
          ])}
        </ScrollView>
      }
    />
  );
});

const styles = StyleSheet.create({ list: { height: 480, marginHorizontal: 10 } });
