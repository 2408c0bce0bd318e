/*
 * Offers a player whose last move is gone one more move for coins, or the end of the game. The
 * game is looked up by its id on each render, and the portrait, the message about the score and
 * the level for analytics come from what is found. An answer is counted before it takes effect: a
 * purchase that succeeds closes the dialog with true, a refusal leaves false as the result.
 * Without a price there is nothing to sell, and ending the game is the one button left.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import type { GameModel } from '@/features/games';
import { PriceLabel } from '@/ui/buttons/PriceLabel';
import { InventoryBarType } from '@/ui/dialog/DialogInventoryBar';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import type { SoloBoardDialogs } from '../board/boardRequests';
import { anotherMove, buyAnotherMove } from '../board/buyAnotherMove';
import { SoloBotAvatar } from '../controls/SoloBotAvatar';
import { SoloChallengeTaxonomy } from '../SoloChallengeTaxonomy';
import { findSoloGame } from '../stores/findSoloGame';
import '../texts/soloChallengeTexts';

type OutOfMovesProps = SoloBoardDialogs['SoloChallengeDesperateBuyDialog']['props'];

/** The last move is played: one more for coins, or the end. Players who close it decide later. */
const SoloChallengeDesperateBuyDialog = observer(({ gameId }: OutOfMovesProps) => {
  const dialogController = useDialogController();
  const [isPaying, setPaying] = useState(false);
  const found = findSoloGame(gameId);
  // Undefined when no move is on offer. The buttons below test for exactly that, so a price of 0
  // would still be an offer.
  const price = anotherMove()?.coin_cost;
  const store = found?.series.soloChallengeStore;
  const level = store?.getAbsoluteEventAndLevelString(found?.goal.index, found?.ladder.challengeModel.id) ?? null;
  // Sends nothing when the game was not found. The view event has no such condition and then goes
  // out with a null level.
  const countAnswer = (answer: string) =>
    store && SoloChallengeTaxonomy.trackStreaksDesperateBuyAction(answer, level, store.multiSoloChallengeType);
  useMountEffect(() => SoloChallengeTaxonomy.trackDesperateBuyView(price ?? 0, level));
  const buy = async () => {
    countAnswer(Taxonomy.confirm);
    // Locks both buttons and turns forceFlow on until the purchase has settled, so a second press
    // cannot buy twice. If nothing was bought, the dialog stays open and can be answered again.
    setPaying(true);
    const isBought = await buyAnotherMove();
    setPaying(false);
    if (isBought) await dialogController?.dismiss(true);
  };
  const end = () => {
    countAnswer(Taxonomy.cancel);
    dialogController?.setResult(false);
  };
  const buttons =
    price === undefined
      ? { buttonText: loc('solo_series_end_game'), onPress: end }
      : {
          buttonText: <PriceLabel text={loc('solo_series_another_move')} price={price} />,
          buttonProps: { keepOpenOnPress: true, disabled: isPaying },
          onPress: buy,
          secondaryButtonText: loc('solo_series_end_game'),
          onPressSecondary: end,
          secondaryButtonProps: { disabled: isPaying },
        };
  return (
    <StandardDialog
      // What is paid for must reach the board.
      forceFlow={isPaying}
      topOverflowContent={
        found && <SoloBotAvatar challengeId={found.ladder.challengeModel.id} goalIndex={found.goal.index} size={90} />
      }
      topOverflowContentHeight={90}
      title={loc('solo_series_out_of_moves')}
      message={found && standingOf(found.game, found.series.getSoloBotDisplayName(found.goal.index, found.ladder))}
      inventoryBarType={InventoryBarType.CoinsOnly}
      {...buttons}
    />
  );
});
export default SoloChallengeDesperateBuyDialog;

/**
 * Puts the score into words from the player's side. With 120 points to 100 the lead is 20 and the
 * text says ahead by 20; with 95 to 100 it is -5, which is negated so that the text names the bot
 * and a plain 5.
 */
function standingOf({ opponentsScore, playersScore }: GameModel, bot: string): string {
  const lead = playersScore - opponentsScore;
  if (lead === 0) return loc('solo_series_one_move_tied');
  return lead > 0
    ? sprintf(loc('solo_series_one_move_ahead'), numberText(lead))
    : sprintf(loc('solo_series_one_move_behind'), bot, numberText(-lead));
}
