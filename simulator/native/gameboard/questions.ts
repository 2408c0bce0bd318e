import { simulatedDevice } from '../../device/simulatedDevice';
import { languageNamed } from '../../rules/letters';
import { wordsThrough } from '../../rules/spell';
import { isPracticeGame } from '../practiceGames';
import { isScriptShowingPopup, raise } from '../RNAppBridge';
import type { Board } from './Gameboard';
import { opponentOf } from './players';
import { accept, isProposed } from './proposals';
import { offerDue, openDialog } from './script';
import { textIn } from './texts';
import { gameboard } from './theBoard';

const isOpen = ({ game }: Board) => gameboard.now?.game.id === game.id;

export async function askToResign(board: Board): Promise<void> {
  const text = textIn(languageNamed(simulatedDevice.settings.language));
  const answer = await openDialog('ConfirmationDialog', {
    title: text('resignQuestion'),
    message: text('resignHint', opponentOf(board).name),
    buttonText: text('resign'),
    secondaryButtonText: text('cancel'),
  });
  if (answer === 'true' && isOpen(board)) gameboard.resign();
}

/** What the words that share this square mean. */
export function explainWords({ game, position }: Board, square: number): void {
  const [word1, word2] = wordsThrough(position, square);
  if (word1) void openDialog('DictionaryPreviewDialog', { word1, word2, gameId: game.id });
}

async function askToBegin(board: Board): Promise<void> {
  const { id: gameId } = board.game;
  const answer = await openDialog('StartOfGameClassicModeDialog', {});
  if (!isOpen(board)) return;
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
async function offerAfterMove(board: Board): Promise<void> {
  do await new Promise(resolve => setTimeout(resolve, kPopupsBegin));
  while (isOpen(board) && (isScriptShowingPopup() || gameboard.isHeld));
  if (isOpen(board)) await offer(board, true);
}

/** The game whose opening the script knows of. */
let greeted: number | undefined;
let isAd = false;

/** What the board asks by itself: as a game opens before the player's eyes, and after each of the player's moves. */
export function askWhatIsDue(isSeen: boolean): void {
  const { now } = gameboard;
  const wasAd = isAd;
  isAd = now?.phase === 'showingAd';
  if (!now) greeted = undefined;
  else if (isSeen && greeted !== now.game.id) {
    greeted = now.game.id;
    void greet(now);
  } else if (wasAd && now.phase === 'resting' && !isPracticeGame(now.game.id)) {
    // The device's own bot answers before the player has chosen anything.
    void offerAfterMove(now);
  }
}

async function greet(board: Board): Promise<void> {
  if (isProposed(board)) await askToBegin(board);
  if (isOpen(board)) await offer(board, false);
}
