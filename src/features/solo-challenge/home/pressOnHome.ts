import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { EnergyFeatureTaxonomy, EnergyType } from '@/features/energy';
import type { GameModel } from '@/features/games';
import { configOf } from '../models/goals';
import type { GoalOnLadder } from '../models/goalAfter';
import { SoloChallengeCtaStatus as Status } from '../models/SoloChallengeCtaStatus';
import { SoloChallengeFeatureTaxonomy as words } from '../SoloChallengeFeatureTaxonomy';
import { SoloChallengeEnergyCreateGame, SoloChallengeTaxonomy } from '../SoloChallengeTaxonomy';
import type { SoloChallengeUIStore } from '../stores/SoloChallengeUIStore';
import { statusOnHome, waitingGameOf } from './nextBot';

/** Begins the game that a card of home offers. */
export async function pressOnHome(series: SoloChallengeUIStore, { goal, ladder }: GoalOnLadder): Promise<void> {
  const { soloChallengeStore } = series;
  const waiting = waitingGameOf(series);
  if (waiting) return series.checkSupportedGameAndShow(waiting);
  const { multiSoloChallengeType: kind } = soloChallengeStore;
  const shown = statusOnHome(series, goal, ladder);
  const cost = configOf(goal).energy_cost ?? 0;
  const isForTickets = shown === Status.Energy && cost > 0;
  const hadTickets = DependencyContainer.get(DomainStoreTypes.Energy).hasEnoughEnergy(
    EnergyType.SoloSeriesEnergy,
    cost,
  );
  if (isForTickets && !(await series.getTicketsFor(goal, ladder, EnergyFeatureTaxonomy.gameslist))) return;
  const offered = series.ctaStatusOf(goal, ladder);
  // Where the card names no tickets, or coins in place of tokens, the ladder asks for something else: never without a question.
  const isPriceHidden = shown === Status.Energy ? !isForTickets : shown === Status.Pay && offered === Status.Tokens;
  const status = isPriceHidden || shown === Status.Free ? offered : shown;
  const done = (isCreated: boolean, game?: GameModel) => {
    if (!isCreated) return;
    if (isForTickets) {
      const { GamelistNoTickets, GamelistTickets } = SoloChallengeEnergyCreateGame;
      const source = hadTickets ? GamelistTickets : GamelistNoTickets;
      SoloChallengeTaxonomy.trackCreateMiniLaddersSoloGame(goal, source, kind, game?.id);
    }
    const how = isForTickets ? words.gameCreateTickets : words.gameCreateNoTickets;
    SoloChallengeTaxonomy.trackGameListCellClicked(how, soloChallengeStore.getEventAndLevelString(), game?.id, kind);
  };
  const skipsQuestion = series.shouldUseBatch3GamesListNoConfirm;
  void series.handleGameCreateCTAPress(status, goal, ladder, skipsQuestion, done, isPriceHidden);
  SoloChallengeTaxonomy.trackGameListCreateCellClicked(true, shown, goal);
}
