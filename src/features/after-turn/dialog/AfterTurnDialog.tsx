/*
 * Shows the suggestions in a drawer over the game board, with an optional banner above them. On
 * mount it reports the view, starts watching for events that make the suggestions obsolete, and
 * registers the delayed pulse of the first card. The drawer can go in three ways: the close
 * button, an interruption, or the card list once its last card has left. All of them dismiss
 * through the dialog controller, and only an interruption passes kInterrupted along.
 */
import { reaction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import { TouchableScale } from '@/ui/controls/TouchableScale';
import { BottomGameboardDrawer } from '@/ui/dialog/gameboard/BottomGameboardDrawer';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { FittingText } from '@/ui/platform/FittingText';
import { BackgroundColors, FontNames, NeutralColors } from '@/ui/theme/tokens';
import { afterTurnBanner } from '../slots';
import { AfterTurnTaxonomy } from '../AfterTurnTaxonomy';
import type { ShownCellData } from '../models/AfterTurnCellData';
import type { AfterTurnNavigationSource } from '../models/AfterTurnCellType';
import { kInterrupted } from '../models/kInterrupted';
import { kCellEntry } from './AfterTurnBaseCell';
import { AfterTurnCellList } from './AfterTurnCellList';
import { AfterTurnConstants } from './AfterTurnConstants';

interface AfterTurnDialogProps {
  readonly cellData: readonly ShownCellData[];
  readonly headerText?: string | undefined;
  readonly navigationSource: AfterTurnNavigationSource;
}

/** What to play next, in a drawer over the board. */
export const AfterTurnDialog = observer(function AfterTurnDialog({
  cellData,
  headerText,
  navigationSource,
}: AfterTurnDialogProps) {
  const eventEmitterService = DependencyContainer.get(ServiceTypes.EventEmitter);
  const dialogController = useDialogController();
  // Decided once, on the first render, so the banner does not come or go while the drawer is open.
  // The initializer returns the component as a value; handed to useState directly, a function
  // component would be called as the initializer instead.
  const [Banner] = useState(() => {
    const banner = afterTurnBanner.get();
    return banner?.shouldShow() ? banner.Banner : undefined;
  });
  useCounts(cellData);
  useInterruptions();
  usePulse();
  const close = () => {
    // Emitted on a press of the close button only, not when an interruption or the last card
    // closes the drawer.
    eventEmitterService.emit(AppEvents.AtuxBannerClose);
    void dialogController?.dismiss();
  };
  return (
    <BottomGameboardDrawer
      hideCloseButton
      straightCorners
      drawerColor={BackgroundColors.footerColor}
      slideFromBottomHeight={AfterTurnConstants.dialogSlideFromBottomHeight}
    >
      {Banner && <Banner />}
      <View style={styles.drawer}>
        <View style={styles.header}>
          <FittingText numberOfLines={1} style={styles.title}>
            {headerText ?? loc('atux_dialog_title')}
          </FittingText>
          <TouchableScale accessibilityLabel={loc('atux_close')} hitSlop={12} onPress={close}>
            <Image source={Images.icon_x_close_off} style={styles.close} />
          </TouchableScale>
        </View>
        <AfterTurnCellList cellData={cellData} navigationSource={navigationSource} />
      </View>
    </BottomGameboardDrawer>
  );
});

/**
 * Counts what the drawer held when it opened; cards that leave later are not reported here. The
 * returned function is the cleanup, so the dismissal is reported on unmount, whichever way the
 * drawer was closed.
 */
function useCounts(cellData: readonly ShownCellData[]): void {
  useMountEffect(() => {
    AfterTurnTaxonomy.ATUXDialogView(cellData.map(({ cellType }) => cellType));
    DependencyContainer.get(ScreenStoreTypes.RecommendationsTracking).trackAtuxSurfacing(cellData);
    return AfterTurnTaxonomy.ATUXDialogDismiss;
  });
}

/**
 * Closes the drawer when the opponent moves or ends the game, when the board shows another game, and when the network
 * goes. Only changes since the drawer opened count.
 */
function useInterruptions(): void {
  const gameboardStore = DependencyContainer.get(ScreenStoreTypes.Gameboard);
  const connectivityStore = DependencyContainer.get(DomainStoreTypes.Connectivity);
  const dialogController = useDialogController();
  useMountEffect(() => {
    // The game at the time of opening, held as a plain value so that the third condition below can
    // compare against it.
    const { attachedGameId } = gameboardStore;
    // Each condition gives a strict boolean. While no game is attached, the optional chaining
    // yields undefined, and the comparison with true turns that into false instead of an
    // interruption.
    const interruptions = [
      () => gameboardStore.attachedGame?.isLocalPlayersTurn === true,
      () => gameboardStore.attachedGame?.isGameOver === true,
      () => gameboardStore.attachedGameId !== attachedGameId,
      () => !connectivityStore.isOnline,
    ];
    // A reaction skips its effect for the first value and runs it when the result changes. Opened
    // offline, the drawer therefore stays; going online gives false and does nothing, and losing
    // the network again closes it. One reaction for each condition matters: in a combined check, a
    // condition that was true from the start would hide a change in another.
    const disposers = interruptions.map(isInterrupted =>
      reaction(isInterrupted, isNow => void (isNow && dialogController?.dismiss(kInterrupted)), {
        name: 'AfterTurnDialog.interruptions',
      }),
    );
    // Without this the reactions would go on watching the stores after the drawer has gone.
    return () => disposers.forEach(dispose => dispose());
  });
}

/** The first card's button asks for attention once the card has come to rest. */
function usePulse(): void {
  const eventEmitterService = DependencyContainer.get(ServiceTypes.EventEmitter);
  const dialogController = useDialogController();
  // Outside a dialog there is no controller, so nothing is registered and the pulse is not started
  // from here.
  useMountEffect(() =>
    dialogController?.registerEntryAnimation({
      // Waits 200 + 900 = 1100 ms, exactly the entry delay and duration of the card with index 0,
      // and reports the end of the entry only after the pulse event. Both numbers come from
      // kCellEntry, so a change there keeps the two in step.
      start: onEnd =>
        void setTimeout(() => {
          eventEmitterService.emit(AppEvents.PulsingAnimationAfterTurnCell, { shouldStartAnimation: true });
          onEnd?.();
        }, kCellEntry.delay + kCellEntry.duration),
    }),
  );
}

/**
 * The title may shrink, so a long header text leaves room for the close icon beside it.
 */
const styles = StyleSheet.create({
  drawer: { backgroundColor: BackgroundColors.footerColor },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    height: AfterTurnConstants.dialogHeaderHeight,
    paddingTop: 6,
    paddingHorizontal: 16,
  },
  title: { flexShrink: 1, fontFamily: FontNames.museo700, fontSize: 21, color: NeutralColors.white },
  close: { width: 20, height: 20 },
});
