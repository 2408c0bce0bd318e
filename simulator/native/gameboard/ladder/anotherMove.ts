import { deviceStorage } from '../../../device/deviceStorage';
import { simulatedDevice } from '../../../device/simulatedDevice';
import { otherSeat } from '../../../rules/replay';
import { wordsFor } from '../../installedWords';
import { dataCache } from '../dataCache';
import { findHelp } from '../findHelp';
import type { Board } from '../Board';
import { changeGameData, tryDialog } from '../script';
import { gameboard } from '../theBoard';

type Choice = 'used_desperate_buy' | 'rejected_desperate_buy';
type Choices = Readonly<Record<string, Choice>>;

/** What players have chosen, until the server knows it: a move that is paid for is never offered again. */
const kChoices = 'RNGameboardBridge.anotherMove';
const choices = () => JSON.parse(deviceStorage.get(kChoices) ?? '{}') as Choices;

function keep(gameId: number, choice: Choice | undefined): void {
  const { [gameId]: _known, ...others } = choices();
  deviceStorage.set(kChoices, JSON.stringify(choice ? { ...others, [gameId]: choice } : others));
}

const isOffered = (gameId: number): boolean =>
  gameboard.now?.game.id === gameId && gameboard.now.position.isMoveOffered === true;

/** In milliseconds. */
const pauses = [0, 2000, 5000, 10_000];
const sleep = (time: number) => new Promise(resolve => setTimeout(resolve, time));

/** The game goes on once the server knows. One that has refused the choice again and again is asked about anew. */
async function tell(gameId: number, choice: Choice): Promise<void> {
  keep(gameId, choice);
  for (const pause of pauses) {
    await sleep(pause);
    if (!isOffered(gameId)) break;
    await changeGameData(gameId, { [choice]: true });
    if (!simulatedDevice.settings.online) return;
  }
  if (gameboard.now?.game.id === gameId) keep(gameId, undefined);
}

const answers: Readonly<Record<string, Choice>> = { true: 'used_desperate_buy', false: 'rejected_desperate_buy' };

/** What so many points are worth at the end: more than nothing for a tie, more again for a win and for each of its stars. */
function worthOf(points: number, opponentsPoints: number): number {
  if (points <= opponentsPoints) return points === opponentsPoints ? 1 : 0;
  const { starThresholds = [] } = dataCache.now.soloChallengeModel ?? {};
  return 2 + starThresholds.filter(threshold => points >= threshold).length;
}

/** Whether the best word that the player can lay would change anything: otherwise another move could only cost coins. */
async function canChangeResult({ position, seat }: Board): Promise<boolean> {
  const words = await wordsFor(position.language);
  const { bestWord } = await findHelp({ position, seat, words, rules: {} });
  const [points, opponentsPoints] = [position.scores[seat], position.scores[otherSeat(seat)]];
  return worthOf(points + (bestWord?.points ?? 0), opponentsPoints) > worthOf(points, opponentsPoints);
}

async function ask(board: Board): Promise<Choice | undefined> {
  const { game } = board;
  if (!(await canChangeResult(board))) return 'rejected_desperate_buy';
  const answer = await tryDialog('SoloChallengeDesperateBuyDialog', { gameId: game.id });
  // Where nothing can be offered the game ends, unless the player has left it meanwhile.
  return answer === undefined && isOffered(game.id) ? 'rejected_desperate_buy' : answers[answer ?? ''];
}

let isAsking = false;

/** Out of moves: offers another one. Closed without a choice, the question comes again later. */
export async function offerAnotherMove(board: Board): Promise<void> {
  const { id } = board.game;
  if (isAsking || !isOffered(id)) return;
  isAsking = true;
  try {
    const choice = choices()[id] ?? (await ask(board));
    if (choice) await tell(id, choice);
  } finally {
    isAsking = false;
  }
}
