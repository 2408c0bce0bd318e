import { chooseMove } from '../../rules/chooseMove';
import { codesOf, type Codes } from '../../rules/Move';
import { closingOf, otherSeat } from '../../rules/replay';
import { friendlyWordsOf, wordsOf } from '../../rules/words/wordsOf';
import { playerById, type Player } from '../players';
import { now } from '../service';
import { games, gamesOf, isOfRivals, isOver, moverOf, positionOf, type Game } from './games';
import { makeMove } from './playMove';

const lastAction = ({ moves, created_at }: Game) => moves.at(-1)?.created_at ?? created_at;

/** The game with the latest move: most likely the one that is open on a device. */
const latest = (games: readonly Game[]): Game | undefined =>
  games.toSorted((a, b) => lastAction(b).localeCompare(lastAction(a)))[0];

/** A player who is only simulated plays on, in the game that waits for them and was played in last. */
export async function moveFor(player: Player, game = gameWaitingFor(player)): Promise<void> {
  if (!game) return;
  const { language } = positionOf(game);
  const [words, everyday] = await Promise.all([wordsOf(language), friendlyWordsOf(language)]);
  // Meanwhile the other player may have resigned.
  if (!isWaitingFor(player)(game)) return;
  makeMove(game, player.id, chooseMove(positionOf(game), words, everyday));
  closePlayedOut(game);
}

/** The end of a game in which no move is left. It belongs to the player who moved last. */
function closePlayedOut(game: Game): void {
  const position = positionOf(game);
  const closing = closingOf(position);
  const last = game.playerIds[otherSeat(position.turn)];
  if (!closing || last === undefined) return;
  const winner = closing.winner === undefined ? undefined : game.playerIds[closing.winner];
  makeMove(game, last, { ...codesOf.over(winner), points: closing.points });
}

/** A game that is played out waits for its end alone: the device that made the last move sends it. */
const isWaitingFor = (player: Player) => (game: Game) =>
  !isOver(game) && moverOf(game) === player.id && !closingOf(positionOf(game));

const gameWaitingFor = (player: Player): Game | undefined => latest(gamesOf(player).filter(isWaitingFor(player)));

function end(player: Player, game: Game | undefined, codes: Codes): void {
  if (game) makeMove(game, player.id, { ...codes, points: 0 });
}

export const resignFor = (player: Player, game = latest(gamesOf(player).filter(each => !isOver(each)))): void =>
  end(player, game, codesOf.resign());

export const timeOutFor = (player: Player): void => end(player, gameWaitingFor(player), codesOf.timeout());

const kHour = 3_600_000;
const timeFor = ({ create_type }: Game) => (/^fast/i.test(create_type) ? 3 * kHour : 7 * 24 * kHour);

/** A player who lets the time for a move run out has lost the game, unless it was played out and only its end got lost. */
export function endLateTurns(): void {
  for (const game of games.now.all.filter(each => !isOfRivals(each))) {
    const mover = playerById(moverOf(game) ?? 0);
    const isLate = Date.parse(lastAction(game)) + timeFor(game) < now();
    if (isLate) closePlayedOut(game);
    if (isLate && mover && !isOver(game)) end(mover, game, codesOf.timeout());
  }
}
