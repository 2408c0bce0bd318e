import { simulatedDevice } from '../../device/simulatedDevice';
import { languageNamed } from '../../rules/letters';
import { wordsThrough } from '../../rules/spell';
import { dailyBoards } from '../daily/theDailyBoards';
import { isPracticeGame } from '../practiceGames';
import { isScriptShowingPopup, raise } from '../RNAppBridge';
import { dataCache } from './dataCache';
import type { Board } from './Board';
import { offerAnotherMove } from './ladder/anotherMove';
import { ladderOf } from './ladder/ladderGame';
import { opponentOf } from './players';
import { accept, isProposed } from './proposals';
import { isOfRivals } from './gameTypeOf';
import { askRivals, offerDue, openDialog, tryDialog } from './script';
import { textIn } from './texts';
import { gameboard } from './theBoard';
import { tileBoost } from './tileBoost';
import { explainTrophies } from './trophies';

const isOpen = ({ game }: Board) => gameboard.now?.game.id === game.id;

/** On a ladder more than the game can be lost: the script says what. */
export async function askToResign(board: Board): Promise<void> {
  if (isOfRivals(board.game)) return askToLeaveRival(board);
  const ladder = ladderOf(board.game);
  const known = ladder && (await tryDialog('SoloChallengeResignDialog', ladder));
  const answer = known ?? (await confirmResigning(board));
  if (answer === 'true' && isOpen(board)) gameboard.resign();
}

/** Nobody waits for a player who leaves a game against the clock. */
async function askToLeaveRival(board: Board): Promise<void> {
  const answer = await openDialog('QuickPlayEventsResignDialog', {});
  if (answer === 'true' && isOpen(board)) await askRivals('wordRivalsLeaveGame', { gameId: board.game.id });
}

/** By the board's own button. All other games wait for the player. */
export function leaveBoard(): void {
  const { now } = gameboard;
  if (now && isOfRivals(now.game) && !now.position.result) void askToLeaveRival(now);
  else gameboard.close();
}

function confirmResigning(board: Board): Promise<string> {
  const text = textIn(languageNamed(simulatedDevice.settings.language));
  return openDialog('ConfirmationDialog', {
    title: text('resignQuestion'),
    message: text('resignHint', opponentOf(board).name),
    buttonText: text('resign'),
    secondaryButtonText: text('cancel'),
  });
}

/** What the words that share this square mean. */
export function explainWords({ game, position }: Board, square: number): void {
  const [word1, word2] = wordsThrough(position, square);
  if (word1) void openDialog('DictionaryPreviewDialog', { word1, word2, gameId: game.id });
}

async function askToBegin(board: Board): Promise<void> {
  const { id: gameId } = board.game;
  const { visits } = gameboard;
  const answer = await openDialog('StartOfGameClassicModeDialog', {});
  // A link that opens the same game anew closes the question, and the board asks again.
  if (!isOpen(board) || gameboard.visits !== visits) return;
  if (answer === 'decline') {
    gameboard.decline();
    raise('OnPlayerDeclined', { gameId });
  } else if (answer === 'accept') {
    accept(gameId);
    raise('OnPlayerAccepted', { gameId });
  } else if (answer === 'later') gameboard.close();
}

type Silence = { readonly suppress_gameboard_notification_dialogs?: boolean; readonly is_onboarding?: boolean };

/** Some games want no dialogs, the scripted first one among them. */
async function offer({ game }: Board, isAfterMove: boolean): Promise<void> {
  const data = (game.game_data ?? {}) as Silence;
  if (!data.suppress_gameboard_notification_dialogs && !data.is_onboarding) await offerDue(isAfterMove);
}

/** In milliseconds. By then the script shows what it has for the moment after an ad. */
const kPopupsBegin = 200;

/** What comes with the ad is over first, and so is what the player has begun meanwhile. */
export async function untilFree(board: Board): Promise<boolean> {
  do await new Promise(resolve => setTimeout(resolve, kPopupsBegin));
  while (isOpen(board) && (isScriptShowingPopup() || gameboard.isHeld));
  return isOpen(board);
}

/** Where something else has just come, it waits for the player's next word. */
async function explainBoost(board: Board): Promise<void> {
  if (tileBoost.isPlayedIn(board) && (await untilFree(board))) await tileBoost.explain(board);
}

/** The end page of a ladder's game has its own explanations, and leads on by itself. */
async function offerAfterMove(board: Board): Promise<void> {
  const isFree = await untilFree(board);
  const hasEnded = gameboard.now?.position.result && ladderOf(board.game);
  if (!isFree || hasEnded) return;
  await explainTrophies(board);
  if (isOpen(board)) await offer(board, true);
  await explainBoost(board);
}

async function offerLastMove(board: Board): Promise<void> {
  if (await untilFree(board)) await offerAnotherMove(board);
}

/** The game whose opening the script knows of. */
let greeted: number | undefined;
/** The game in which the player has been asked about another move since it was opened. */
let offeredIn: number | undefined;
let isAd = false;

/** What the board asks by itself: as a game opens before the player's eyes, and after each of the player's moves. */
export function askWhatIsDue(isSeen: boolean): void {
  // The day's small boards have no opponent, and nothing to suggest after their word.
  const now = dailyBoards.has(gameboard.now?.game.id) ? undefined : gameboard.now;
  const wasAd = isAd;
  isAd = now?.phase === 'showingAd';
  if (!now) greeted = offeredIn = undefined;
  else if (isSeen && now.position.isMoveOffered && now.phase === 'resting' && offeredIn !== now.game.id) {
    offeredIn = now.game.id;
    void offerLastMove(now);
  } else if (isSeen && greeted !== now.game.id) {
    greeted = now.game.id;
    void greet(now);
  } else if (wasAd && now.phase === 'resting' && !isPracticeGame(now.game.id)) {
    // The device's own bot answers before the player has chosen anything.
    void offerAfterMove(now);
  }
}

/** The last game whose bot was announced. Returning to it before the first word announces nothing again. */
let announced: number | undefined;

/** The script announces a ladder's bot, and takes its announcement away by itself. */
async function announceBot({ game, position }: Board): Promise<void> {
  const ladder = ladderOf(game);
  const isWanted = dataCache.now.GameboardMiscIVRAGlobalConfig?.isRNStartOfGameEnabled;
  if (!ladder || position.moveCount > 0 || !isWanted || announced === game.id) return;
  announced = game.id;
  await openDialog('StartOfGameSoloChallengeDialog', { gameId: game.id, goalId: ladder.goalIndex });
}

async function greet(board: Board): Promise<void> {
  if (isProposed(board)) await askToBegin(board);
  await announceBot(board);
  if (isOpen(board)) await offer(board, false);
  await explainBoost(board);
}
