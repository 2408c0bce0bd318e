import { EnergyFeatureTaxonomy } from '@/features/energy';
import type { GameModel } from '@/features/games';
import type { GoalOnLadder } from '../models/goalAfter';
import { SoloChallengeCreateGameSource as Source } from '../models/SoloChallengeCreateGameSource';
import { SoloChallengeCtaStatus as Status } from '../models/SoloChallengeCtaStatus';
import type { SoloChallengeUIStore } from './SoloChallengeUIStore';
import { soloDialogs } from './soloDialogs';

interface Question {
  readonly isPriceHidden: boolean;
  /** For coins whose price the player has seen. */
  readonly skipsQuestion: boolean;
}

/** Does what a goal's button says. Answers the game that it has opened or begun, and whether that is new. */
export async function followOffer(
  series: SoloChallengeUIStore,
  status: Status,
  { goal, ladder }: GoalOnLadder,
  question: Question,
): Promise<{ readonly game: GameModel | null; readonly isCreated: boolean }> {
  if (status === Status.Continue) {
    const running = series.soloChallengeStore.getGameForGoal(goal, ladder);
    if (running) series.checkSupportedGameAndShow(running);
    return { game: running, isCreated: false };
  }
  if (status === Status.MasteryCompleted) void soloDialogs.tellOfAllStars(goal.index, ladder);
  if (status.endsWith('Occupied')) series.tellWhyOccupied();
  const game = await beginFor(series, status, { goal, ladder }, question);
  return { game, isCreated: game !== null };
}

/** Nothing begins where nothing can be paid with. */
async function beginFor(
  series: SoloChallengeUIStore,
  status: Status,
  { goal: { index }, ladder }: GoalOnLadder,
  { isPriceHidden, skipsQuestion }: Question,
): Promise<GameModel | null> {
  if (status === Status.Free) return series.createGame(index, Source.LadderFree, true, ladder);
  if (status === Status.WatchToEarn && isPriceHidden) {
    // The button there says that it is for a film.
    series.navigateToLadder();
    return null;
  }
  if (status === Status.WatchToEarn) return series.createGameAfterWatchToEarn(index, ladder);
  if (status === Status.Pay) return series.createGameAfterPayToPlay(index, ladder, skipsQuestion && !isPriceHidden);
  if (status === Status.Tokens) return series.createGameAfterTokenSpend(index, ladder, isPriceHidden);
  if (status === Status.Energy)
    return series.createGameAfterEnergySpend(index, EnergyFeatureTaxonomy.playButton, ladder);
  return null;
}
