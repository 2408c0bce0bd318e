import { codesOf } from '../../rules/Move';
import { otherSeat, seatOf } from '../../rules/replay';
import { signedIn } from '../accounts';
import { allChallenges } from '../challenges/challenges';
import { positionOf } from '../games/games';
import { makeMove } from '../games/playMove';
import { players } from '../players';
import { action, refuse, service, toggle } from '../service';
import { kLadder, kLadderBot, kWaitingGoal } from '../solo/ladders';
import { endWait, runningSoloGame, soloTrouble, unlock } from '../solo/soloGames';

/** Who holds the first device. */
const holder = () => players.now[0]!;

/** Ends the running game by one point; without stars the player has lost. */
function endGame(stars: number | undefined): void {
  const game = runningSoloGame(holder());
  if (!game) return;
  const { scores } = positionOf(game);
  const seat = seatOf(game, holder().id);
  const isWon = stars !== undefined;
  const [winner, winnerSeat] = isWon ? [holder().id, seat] : [kLadderBot, otherSeat(seat)];
  soloTrouble.now.stars = stars ?? 0;
  const points = Math.max(0, scores[otherSeat(winnerSeat)] + 1 - scores[winnerSeat]);
  makeMove(game, winner, { ...codesOf.over(winner), points });
}

export default service({
  title: 'Solo series',
  routes: {
    'POST hubix/users/unlock': signedIn((player, { body }) =>
      body ? unlock(player, body.challenge_id, body.goal_index) : refuse(400, { message: 'Name a bot' }),
    ),
  },
  switches: {
    'Maya wins: 3 stars': action(() => endGame(3)),
    '2 stars': action(() => endGame(2)),
    '1 star': action(() => endGame(1)),
    'No star': action(() => endGame(0)),
    'Maya loses': action(() => endGame(undefined)),
    'End the wait': action(() => {
      const ladder = allChallenges().find(({ id }) => id === kLadder);
      if (ladder) endWait(holder(), ladder, kWaitingGoal);
    }),
    'Refuse the next game': toggle(
      () => soloTrouble.now.refusesNextGame,
      refusesNextGame => {
        soloTrouble.now.refusesNextGame = refusesNextGame;
      },
    ),
  },
});
