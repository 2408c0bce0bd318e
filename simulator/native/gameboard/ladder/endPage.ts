import { simulatedDevice } from '../../../device/simulatedDevice';
import { kindOf } from '../../../rules/Move';
import { dataCache } from '../dataCache';
import type { Board } from '../Board';
import { raise } from '../../RNAppBridge';
import { untilFree } from '../questions';
import { openDialog } from '../script';
import { gameboard } from '../theBoard';
import { ladderOf } from './ladderGame';

export interface Stars {
  readonly count: number;
  readonly most: number;
  /** Points to the next one; nothing once there is none. */
  readonly missing?: number | undefined;
}

/** What the game has brought. The server has yet to book it. */
export function starsOf({ position, seat }: Board): Stars {
  const thresholds = dataCache.now.soloChallengeModel?.starThresholds ?? [];
  const points = position.scores[seat];
  const hasWon = position.result?.winner === seat;
  const next = thresholds.find(threshold => threshold > points);
  return {
    count: hasWon ? thresholds.filter(threshold => points >= threshold).length : 0,
    most: thresholds.length,
    missing: next && next - points,
  };
}

/** The server may not have told the script yet how it ended. */
export function askForResult({ game }: Board): void {
  const ladder = ladderOf(game);
  if (ladder) raise('SoloChallengeFetchRequested', { challengeId: ladder.challengeId });
}

/** The first press that costs a ticket is explained. */
async function pay(
  tickets: number | undefined,
  request: 'SoloChallengeAdvanceRequested' | 'SoloChallengeRematchRequested',
) {
  const { now } = gameboard;
  if (tickets && simulatedDevice.settings.online) await openDialog('SoloChallengeEnergyFtueDialog', {});
  if (gameboard.now?.game.id === now?.game.id) raise(request);
}

export const playNext = (tickets?: number): Promise<void> => pay(tickets, 'SoloChallengeAdvanceRequested');
export const playAgain = (tickets?: number): Promise<void> => pay(tickets, 'SoloChallengeRematchRequested');

const kLadder = 'https://www.lorimo.example/?qv_action=navigate&qv_screen=solo_series_ladder';

export function goToLadder(): void {
  const { multiType = 'main' } = dataCache.now.soloChallengeEOGModel ?? {};
  gameboard.close();
  raise('DeepLinkReceived', `${kLadder}&qv_solo_challenge_type=${multiType}`);
}

/** The script tells once what wins in a row bring, and once more when they do. */
export async function explainStreak(board: Board): Promise<void> {
  const { game, position, seat } = board;
  if (!(await untilFree(board))) return;
  const { gameId, maxStreak, streak } = dataCache.now.soloChallengeEOGModel ?? {};
  const last = game.moves?.at(-1);
  const hasWon = position.result?.winner === seat && last && kindOf(last) !== 'decline';
  if (!hasWon || gameId !== game.id || !maxStreak || !gameboard.isFree) return;
  const name = streak === maxStreak ? 'SoloChallengeStreaksActivationDialog' : 'SoloChallengeStreaksFtueDialog';
  void openDialog(name, {});
}
