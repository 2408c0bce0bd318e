/*
 * Shows the page of an event as a dialog and leads on from it. The state that the store gives for
 * the event decides the picture, the texts and the way of the main button: into the web game,
 * through a purchase, or home. When a bonus set has just been solved and the next one is for sale,
 * the dialog has two steps: first the solved puzzle with a button to continue, then the growing
 * total with the offer. Two local flags carry it from one step to the other.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { EventInfoDialogProgressBar } from '@/features/challenges';
import { ZoomOutView } from '@/ui/animation/ZoomOutView';
import type { InventoryBarType } from '@/ui/dialog/DialogInventoryBar';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { EventInfoDialog } from '../../EventInfoDialog';
import { CasualGameEventTaxonomy } from '../CasualGameEventTaxonomy';
import { CasualGameEventColors, CasualGameEventGradients } from '../featureColours';
import type { CasualGameEvent } from '../models/CasualGameEvent';
import { CasualGameStatus } from '../models/gameData';
import { CasualGameEventState } from '../models/CasualGameEventState';
import { CasualGameEventCompletionBanner } from './CasualGameEventCompletionBanner';
import { CasualGameEventPuzzleCounter } from './CasualGameEventPuzzleCounter';
import { primaryTextOf, secondaryTextOf } from './dialogButtonTexts';
import { usePulse } from './usePulse';

interface CasualGameEventInfoDialogProps {
  readonly challenge: CasualGameEvent;
  /** The page asks for it after a puzzle: the dialog also says which one was solved. */
  readonly cameFromWebview: boolean;
  /** The player goes on to play. */
  readonly onCTAPress: () => void;
  readonly onClosePress: () => void;
  readonly inventoryBarType: InventoryBarType;
}

const { BonusForSale, BonusUnlocked, Completed, Locked, UnlockForSale } = CasualGameEventState;
/**
 * In these states the main button leads home, in those of forSale into the purchase. BasicUnlocked
 * and BonusUnlocked are in neither list and so lead to the game.
 */
const ended: readonly CasualGameEventState[] = [Completed, Locked];
const forSale: readonly CasualGameEventState[] = [BonusForSale, UnlockForSale];

/** In milliseconds. */
const [kExit, kCompletion, kCountDelay] = [220, 700, 1000];

/** The player's place in the set of bonus puzzles. */
function bonusProgress(event: CasualGameEvent, isAfterSet: boolean): number {
  const state = DependencyContainer.get(DomainStoreTypes.CasualGameEvent).casualGameEventState(event);
  // An offered set has not been begun, so its bar is empty. Right after a solved set the same
  // state holds, but there the bar has to show the set just finished.
  if (state === BonusForSale && !isAfterSet) return 0;
  const number = DependencyContainer.get(ScreenStoreTypes.CasualGameEvent).displayedBonusNumber(event);
  // The displayed number includes the current puzzle, which counts only once it is solved: at
  // number 2 the bar stands at 1, and at 2 when that puzzle is complete.
  return event.currentPuzzle?.status === CasualGameStatus.Complete ? number : number - 1;
}

/** Behind the texts, if the event has brought one. */
function backgroundOf(event: CasualGameEvent, state: CasualGameEventState) {
  // Has to come before the general bonus check, which also matches BonusForSale and would hide the
  // intro picture.
  if (state === BonusForSale && event.numberBonusPuzzles === 0) return event.dialogBackgroundBonusIntroImageSource;
  const isBonus = state === BonusForSale || state === BonusUnlocked;
  return isBonus ? event.dialogBackgroundBonusImageSource : event.dialogBackgroundImageSource;
}

const boxOf = ({ challengeModel }: CasualGameEvent) => {
  const economyStore = DependencyContainer.get(DomainStoreTypes.Economy);
  const mysteryBoxStore = DependencyContainer.get(DomainStoreTypes.MysteryBox);
  // The first claimable that is a mystery box wins. Without one the progress bar gets no box.
  const boxId = challengeModel.rewards.claimables.find(id => mysteryBoxStore.isMysteryBoxPackageId(id));
  return boxId === undefined ? undefined : economyStore.getPackageModel(boxId);
};

/** Counts up by the set that the player has just solved. */
const BonusTotal = observer(function BonusTotal() {
  // With 6 puzzles solved and sets of 3, the number runs from 3 to 6.
  const { numBonusPuzzleCompleted, numBonusPuzzlesPerSet } = DependencyContainer.get(DomainStoreTypes.CasualGameEvent);
  return (
    <CasualGameEventPuzzleCounter
      isLargeMode
      isBonusPuzzle
      puzzleText={loc('casual_game_bonus_puzzle_counter_large')}
      puzzleNumber={numBonusPuzzleCompleted}
      countingAnimationStartingNumber={numBonusPuzzleCompleted - numBonusPuzzlesPerSet}
      countingAnimationDuration={kCompletion}
      countingAnimationDelay={kCountDelay}
    />
  );
});

interface PuzzleProgressProps {
  readonly event: CasualGameEvent;
  readonly isAfterSet: boolean;
}

/** In the set, where the player solves bonus puzzles; else in the whole event, with its box. */
const PuzzleProgress = observer(function PuzzleProgress({ event, isAfterSet }: PuzzleProgressProps) {
  const { numBonusPuzzlesPerSet } = DependencyContainer.get(DomainStoreTypes.CasualGameEvent);
  // From the first bonus puzzle on, the bar measures the set instead of the event and drops the
  // box. Before that no custom values are passed at all.
  const isBonus = event.numberBonusPuzzles > 0;
  return (
    <EventInfoDialogProgressBar
      challenge={event}
      {...(isBonus && { customProgress: bonusProgress(event, isAfterSet), customGoal: numBonusPuzzlesPerSet })}
      forceProgressBar={isBonus}
      progressNoun={loc('casual_game_progress_noun')}
      mysteryBoxPackage={isBonus ? undefined : boxOf(event)}
    />
  );
});

/**
 * An event's own gradient is used for standard puzzles only. Bonus puzzles look the same in all
 * events.
 */
function frameOf({ config, numberBonusPuzzles }: CasualGameEvent) {
  const { bonusBorderColor, standardBorderColor } = CasualGameEventColors.infoDialog;
  return numberBonusPuzzles > 0
    ? { colours: CasualGameEventGradients.bonus, borderColor: bonusBorderColor }
    : {
        colours: config.styles.background_gradient ?? CasualGameEventGradients.standard,
        borderColor: standardBorderColor,
      };
}

function messageOf(event: CasualGameEvent) {
  // Checked first, so that an event that has run out shows its plain message, even where the
  // player was solving bonus puzzles or could have bought ahead.
  if (event.challengeModel.isExpired) return event.dialogMessage;
  if (event.numberBonusPuzzles > 0) {
    return DependencyContainer.get(ScreenStoreTypes.CasualGameEvent).bonusMessage(event);
  }
  const { isAdvancePurchaseEnabled } = DependencyContainer.get(DomainStoreTypes.CasualGameEvent);
  return isAdvancePurchaseEnabled ? event.dialogMessageWithAdvancing : event.dialogMessage;
}

/** Where the dialog’s buttons lead: to the next puzzle, to one that has to be paid first, or home. */
function useWaysOn(props: CasualGameEventInfoDialogProps, state: CasualGameEventState) {
  const { challenge: event, cameFromWebview, onCTAPress, onClosePress } = props;
  const screens = DependencyContainer.get(ScreenStoreTypes.CasualGameEvent);
  const controller = useDialogController();
  const isForSale = forSale.includes(state);

  // The dialog may lie over the web page of the last puzzle, so both are closed to get the player
  // home.
  const leave = () => {
    void controller?.dismiss();
    DependencyContainer.get(ServiceTypes.Navigation).dismissWebviewModal();
  };
  // The game is not awaited: the dialog is told to go while the page is still being opened.
  const play = () => {
    CasualGameEventTaxonomy.trackInfoDialogClickPlay(event);
    void screens.showWebViewGame(event);
    onCTAPress();
    void controller?.dismiss();
  };
  const buy = async () => {
    // Counted before the purchase starts, so it tells of interest in the offer, not of a sale.
    CasualGameEventTaxonomy.trackInfoDialogPuzzlesForSale(event, cameFromWebview, true);
    // Without a purchase the dialog stays open with its offer, and onCTAPress is not called, since
    // the player does not go on to play.
    if (!(await screens.startPurchaseFlow(event))) return;
    onCTAPress();
    void controller?.dismiss();
  };
  const goOn = () => {
    if (ended.includes(state)) leave();
    else if (isForSale) void buy();
    else play();
  };
  // Closing while puzzles are for sale counts as turning down the offer. In other states nothing
  // is counted. The dialog is not dismissed here, only the owner is told.
  const close = () => {
    if (isForSale) CasualGameEventTaxonomy.trackInfoDialogPuzzlesForSale(event, cameFromWebview, false);
    onClosePress();
  };
  return { close, goOn };
}

/** What an event is about, how far the player is, and what the next puzzles cost. */
export const CasualGameEventInfoDialog = observer(function CasualGameEventInfoDialog(
  props: CasualGameEventInfoDialogProps,
) {
  const { challenge: event, cameFromWebview, inventoryBarType } = props;
  const screens = DependencyContainer.get(ScreenStoreTypes.CasualGameEvent);
  const store = DependencyContainer.get(DomainStoreTypes.CasualGameEvent);
  // Two flags, because the old content has to stay mounted while it zooms out: isLeaving starts
  // the animation, and hasContinued swaps the content when the animation calls back.
  const [isLeaving, setLeaving] = useState(false);
  const [hasContinued, setContinued] = useState(false);
  // Runs on mount, so later renders, also those for a changed state, do not count as further
  // views.
  useMountEffect(() => CasualGameEventTaxonomy.trackInfoDialogViewed(event));

  const state = store.casualGameEventState(event);
  const isBonus = event.numberBonusPuzzles > 0;
  // All three are needed: an event that is opened from elsewhere with a set for sale goes straight
  // to the offer, with no step to continue.
  const isAfterSet = isBonus && cameFromWebview && state === BonusForSale;
  const asksToContinue = isAfterSet && !hasContinued;
  // Puts the banner above the dialog after a puzzle. BonusForSale is left out because
  // asksToContinue shows the banner there, and only until the player continues.
  const isAfterPuzzle = cameFromWebview && state !== BonusForSale && state !== BonusUnlocked;
  // The button to continue does not pulse. The pulse starts when the offer takes its place.
  const drawPulse = usePulse(event, state, asksToContinue);
  const { close, goOn } = useWaysOn(props, state);

  // Shared by the banner and the counter, so that both name the same puzzle.
  const puzzle = {
    isBonusPuzzle: isBonus,
    puzzleText: loc(isBonus ? 'casual_game_bonus_puzzle_counter' : 'casual_game_puzzle_counter'),
    puzzleNumber: isBonus ? screens.displayedBonusNumber(event) : event.progress,
  };
  // Banner and counter leave together in 220 milliseconds. Only the counter carries the callback,
  // so the step is taken once.
  const leaving = { isActive: isLeaving, animationConfig: { duration: kExit } };
  // The main button keeps the dialog open when pressed, since continuing stays inside it and a
  // purchase can be declined. The ways on dismiss it themselves. The secondary button is disabled
  // because it only carries a line of text.
  return (
    <EventInfoDialog
      {...frameOf(event)}
      title={event.dialogTitle}
      message={messageOf(event)}
      headerImage={backgroundOf(event, state)}
      logoImage={event.logoImageSource}
      tileStandImage={event.tileStandImageSource}
      {...((isAfterPuzzle || asksToContinue) && {
        topOverflowContent: (
          <ZoomOutView {...leaving}>
            <CasualGameEventCompletionBanner challenge={event} {...puzzle} />
          </ZoomOutView>
        ),
      })}
      progressBarElement={
        isAfterSet && hasContinued ? (
          <BonusTotal />
        ) : (
          <>
            {asksToContinue && (
              <ZoomOutView {...leaving} callback={() => setContinued(true)}>
                <CasualGameEventPuzzleCounter isLargeMode={false} {...puzzle} />
              </ZoomOutView>
            )}
            <PuzzleProgress event={event} isAfterSet={isAfterSet} />
          </>
        )
      }
      buttonText={asksToContinue ? loc('dialog_continue') : primaryTextOf(event, state)}
      buttonProps={{ keepOpenOnPress: true, wrapper: drawPulse }}
      onPress={asksToContinue ? () => setLeaving(true) : goOn}
      secondaryButtonText={asksToContinue ? undefined : secondaryTextOf(event, state)}
      secondaryButtonProps={{ disabled: true }}
      onClosePress={close}
      forceFlow={asksToContinue}
      inventoryBarType={inventoryBarType}
    />
  );
});
