/*
 * Asks whether a lost board goes on for coins or is given up, and passes the answer to one of two
 * callbacks. Word hunts and memory boards share the layout but differ in price, amount, wording,
 * colour and picture, all chosen by one flag from the event. The controller's result doubles as a
 * lock: whichever button sets it first wins, and later presses do nothing. A player with too few
 * coins sets no result, so the choice remains open.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, Text, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { Sound } from '@/core/sound/Sound';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { showInsufficientCoinsDialog } from '@/features/economy';
import { PriceLabel } from '@/ui/buttons/PriceLabel';
import { HighlightText } from '@/ui/controls/HighlightText';
import { InventoryBarType } from '@/ui/dialog/DialogInventoryBar';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { ButtonType } from '@/ui/dialog/standard/DialogButtonSection';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { getFastImageSourceWithWebCacheControl } from '@/ui/pictures/remoteSources';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { MinigameEventsMemoryMatchColors, MinigameEventsWordHuntColors } from '../../featureColours';
import type { MinigameEvent } from '../../models/MinigameEvent';
import { MinigameEventStaticImageName } from '../../models/minigameNames';
import type { MinigameEventsGameModel } from '../board/MinigameEventsGameModel';

export interface MinigameUILastChanceDialogProps {
  minigameEvent: MinigameEvent;
  game: MinigameEventsGameModel;
  /** Letters or pairs. */
  stillToFind: number;
  onContinuePressed: () => unknown;
  onGiveUpPressed: () => unknown;
}

/**
 * The primary button must not close the dialog by itself, since goOn may find too few coins and
 * leave the player to choose again. Being outside the component, the object stays the same across
 * renders.
 */
const keepOpen = { keepOpenOnPress: true };
/** Letters or pairs without which the board was almost done. */
const kClose = 3;

/** A lost board can be gone on with for coins, or given up. */
export const MinigameUILastChanceDialog = observer(function MinigameUILastChanceDialog(
  props: MinigameUILastChanceDialogProps,
) {
  const { game, minigameEvent: event, onContinuePressed, onGiveUpPressed, stillToFind } = props;
  const controller = useDialogController();
  const boards = DependencyContainer.get(DomainStoreTypes.MinigameEventsGame);
  const economyStore = DependencyContainer.get(DomainStoreTypes.Economy);
  const isHunt = event.isWordFlip;
  const { challengeId } = event;
  // A word hunt takes its price and amount from the store of boards, by challenge and stage; a
  // memory board carries its own in the game model.
  const cost = isHunt ? boards.getGameRecoveryCost(challengeId, game.stage) : game.extraTurnsCost;
  const amount = isHunt ? boards.getGameRecoveryAmount(challengeId, game.stage) : game.extraTurnsCount;

  const goOn = async () => {
    // An answer has been given already: a double tap, or a tap on the other button during closing,
    // must not start a second one.
    if (controller?.result !== undefined) return;
    // The choice waits below.
    if (cost > economyStore.coinBalance) return void showInsufficientCoinsDialog();
    // Set before the await, so the check above already holds while the dialogs close. The callback
    // runs only after dismissAll has finished, so the board goes on with no dialog over it. The
    // price is only compared with the balance here; nothing in this handler deducts it.
    controller?.setResult('continue');
    void DependencyContainer.get(ServiceTypes.Sound).playSound(Sound.MinigameEventsPlayOn);
    await DependencyContainer.get(ScreenStoreTypes.Dialog).dismissAll();
    onContinuePressed();
  };
  // Needs no coins and awaits nothing, so the callback runs within the same press.
  const giveUp = () => {
    if (controller?.result !== undefined) return;
    controller?.setResult('give up');
    onGiveUpPressed();
  };
  const outOf = isHunt ? 'minigame_events_out_of_hearts' : 'minigame_events_out_of_flips';
  // With 3 letters or pairs left the title speaks of a last chance; with 4 it says that the hearts
  // or flips are gone.
  const title = stillToFind <= kClose ? 'minigame_events_last_chance_title' : outOf;
  // The number goes to loc as a parameter, and again to sprintf as text, ahead of the amount that
  // the coins buy.
  const count = { count: stillToFind };
  const message = isHunt
    ? loc('minigame_events_last_chance_message', count)
    : loc('minigame_events_memory_match_last_chance_message', count);
  const colours = isHunt ? MinigameEventsWordHuntColors : MinigameEventsMemoryMatchColors;
  return (
    <StandardDialog
      debugBreadcrumbName="MinigameUILastChanceDialog"
      forceFlow
      inventoryBarType={InventoryBarType.CoinsOnly}
      title={loc(title)}
      message={
        <HighlightText highlightTextStyle={[styles.highlight, { color: colours.outOfHeartsDialogHighlightColor }]}>
          {sprintf(message, String(stillToFind), amount)}
        </HighlightText>
      }
      middleContent={
        <View style={styles.middle}>
          <Gain name={isHunt ? heart_full_large : flips} amount={amount} />
          <Text style={styles.disclaimer}>{loc('minigame_events_last_chance_disclaimer')}</Text>
        </View>
      }
      buttonText={<PriceLabel text={loc('minigame_events_last_chance_primary_button')} price={cost} />}
      buttonProps={keepOpen}
      onPress={goOn}
      secondaryButtonType={ButtonType.Stroke}
      secondaryButtonText={loc('minigame_events_last_chance_secondary_button')}
      onPressSecondary={giveUp}
    />
  );
});

/**
 * Stands below the component that uses it, which works because the names are read on rendering,
 * after the module has loaded.
 */
const { flips, heart_full_large } = MinigameEventStaticImageName;

/** What the coins buy. */
const Gain = ({ amount, name }: { amount: number; name: MinigameEventStaticImageName }) => {
  // Looked up on each render, from the same store for both pictures.
  const { getMinigameEventStaticImageSource } = DependencyContainer.get(ScreenStoreTypes.MinigameEvents);
  const source = getMinigameEventStaticImageSource(name);
  return (
    <View style={styles.gain}>
      <Image source={getFastImageSourceWithWebCacheControl(source)} resizeMode="contain" style={styles.picture} />
      <Text style={styles.amount}>{`+${amount}`}</Text>
    </View>
  );
};

const styles = StyleSheet.create({
  highlight: { fontFamily: FontNames.museo700 },
  middle: { alignItems: 'center', gap: 10 },
  gain: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  picture: { width: 72, height: 72 },
  amount: { fontFamily: FontNames.museo900, fontSize: 40, color: NeutralColors.quillInk },
  disclaimer: { fontFamily: FontNames.museo300, fontSize: 14, textAlign: 'center', color: NeutralColors.slate },
});
