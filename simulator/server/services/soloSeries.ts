/*
 * Plays solo games to a wanted end, so that stars, streaks and finished ladders come about through
 * real moves instead of being written down. Most switches act for the first player in the list and
 * go through `endGame`, which works out the points for the last move and hands it to `makeMove`.
 * The only route unlocks a bot for the player who is signed in.
 */
import { kSoloChallengeTokenProductId } from '@/core/catalogue/productIds';
import { codesOf } from '../../rules/Move';
import { otherSeat, seatOf } from '../../rules/replay';
import { signedIn } from '../accounts';
import { addProgress, allChallenges, end, standingOf } from '../challenges/challenges';
import type { Challenge } from '../challenges/plannedChallenges';
import { games, positionOf } from '../games/games';
import { makeMove } from '../games/playMove';
import { players } from '../players';
import { purseOf, tellPurse } from '../purses';
import { action, named, refuse, service, toggleOf } from '../service';
import { firstTry, kLadder, kLadderBot, kSequence, kWaitingGoal, ladderIds } from '../solo/ladders';
import {
  addSoloGame,
  endWait,
  pointsForStars,
  runningSoloGame,
  soloTrouble,
  streakOf,
  unlock,
} from '../solo/soloGames';

/** Who holds the first device. */
const holder = () => players.now[0]!;

/** Ends the running game with as many points as the stars take; without stars the player has lost. */
function endGame(stars: number | undefined): void {
  const game = runningSoloGame(holder());
  if (!game) return;
  const { scores } = positionOf(game);
  const seat = seatOf(game, holder().id);
  const isWon = stars !== undefined;
  // Undefined stars mean a loss, while 0 is still a win, so the two must not be tested by
  // truthiness.
  const [winner, winnerSeat] = isWon ? [holder().id, seat] : [kLadderBot, otherSeat(seat)];
  soloTrouble.now.stars = stars ?? 0;
  // The winner needs one point more than the other, or the points for the stars if those are more.
  // At 120 to 150, with 200 points needed for the stars, the last move brings 80. If the bot is to
  // win with 100 against 120, it gets 21.
  const needed = Math.max(scores[otherSeat(winnerSeat)] + 1, stars ? pointsForStars(game, holder(), stars) : 0);
  const points = Math.max(0, needed - scores[winnerSeat]);
  makeMove(game, winner, { ...codesOf.over(winner), points });
}

/** Plays games against the first bot, which is beaten already: the first of them is lost where there is a row to break. */
function setStreak(wins: number): void {
  const player = holder();
  const running = runningSoloGame(player);
  // Resigned before the streak is read, so that the reading below already includes this game.
  if (running) makeMove(running, player.id, { ...codesOf.resign(), points: 0 });
  const play = (winner: number) =>
    makeMove(addSoloGame(player, kLadder, 0), winner, { ...codesOf.over(winner), points: 1 });
  // Needed because wins only add up: to go from five in a row to two, one game is lost and then
  // two are won. With no streak there is nothing to break.
  if (streakOf(player, false) > 0) play(kLadderBot);
  for (let count = 0; count < wins; count++) play(player.id);
}

/** Wins against every bot of the next ladder that is not beaten yet, with two stars each. */
function finishLadder(): void {
  // The running game is ended before the ladder is looked up, so that its result is there when
  // open bots are sought.
  if (runningSoloGame(holder())) endGame(2);
  const isOpen = (ladder: Challenge) => standingOf(ladder, holder()).progress.some(count => !count);
  const ladder = allChallenges().find(challenge => ladderIds.includes(challenge.id) && isOpen(challenge));
  // With every ladder finished there is none to find; the empty list then makes the loop do
  // nothing.
  const { progress = [] } = ladder ? standingOf(ladder, holder()) : {};
  for (const [index, count] of progress.entries()) {
    if (count) continue;
    addSoloGame(holder(), ladder!.id, index);
    endGame(2);
  }
}

/** Three stars from every bot of the ladders. */
function earnAllStars(): void {
  if (runningSoloGame(holder())) endGame(3);
  for (const { goals, id } of allChallenges().filter(challenge => ladderIds.includes(challenge.id)))
    for (const index of goals.keys()) {
      // Each game must be ended before the next is added, as `endGame` takes whichever game is
      // running. Bots beaten before are played again.
      addSoloGame(holder(), id, index);
      endGame(3);
    }
}

/** The bot has the last one. */
function leaveOneMove(): void {
  const game = runningSoloGame(holder());
  if (!game) return;
  // The next even number above the moves already made: 5 gives 6, and 4 gives 6 as well, so that
  // the game closes on an even move.
  const move_count = game.moves.length + (game.moves.length % 2 ? 1 : 2);
  const extra_rules = [{ MoveCountGameOverRule: { move_count, game_over_delay: 1 } }];
  // The moves are copied and the number is raised, so the game carries a new list and a later mark
  // of change.
  Object.assign(game, {
    game_data: { ...game.game_data, extra_rules },
    moves: [...game.moves],
    changedAt: ++games.now.lastMoveId,
  });
}

/**
 * 'Wins in a row' tidies what was typed before it plays: 2.7 becomes 2, while -1 and 'abc' become
 * 0.
 */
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
    'One move left': action(leaveOneMove),
    'Finish the ladder': action(finishLadder),
    'Earn all stars': action(earnAllStars),
    'Wins in a row': named(
      () => [{ name: holder().name, fields: { Wins: streakOf(holder(), false) }, isChanged: false }],
      ({ fields }) => setStreak(Math.max(0, Math.floor(Number(fields?.Wins)) || 0)),
    ),
    'Everybody has tried it': action(() => {
      const ladder = allChallenges().find(({ id }) => id === kLadder);
      // The holder is left out, so their own progress stays as it was played.
      const others = players.now.filter(({ id }) => id !== holder().id);
      if (ladder) for (const player of others) addProgress(player, ladder, [], firstTry(player));
    }),
    'End the wait': action(() => {
      const ladder = allChallenges().find(({ id }) => id === kLadder);
      if (ladder) endWait(holder(), ladder, kWaitingGoal);
    }),
    'End the event': action(() => {
      for (const challenge of allChallenges()) if ([kSequence, ...ladderIds].includes(challenge.id)) end(challenge);
    }),
    'Give a token': action(() => {
      purseOf(holder()).add(kSoloChallengeTokenProductId, 1);
      tellPurse(holder());
    }),
    'Refuse the next game': toggleOf(soloTrouble, 'refusesNextGame'),
  },
});
