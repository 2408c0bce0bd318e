import { when } from 'mobx';
import { GameCreateType } from '@/core/bridge/GameCreateType';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { comesTrue } from '@/core/utils/comesTrue';
import { askPlayer } from '@/ui/dialog/standard/askPlayer';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { hasLeft } from '@/ui/loading/hasLeft';
import { LoadingPageDialog } from '@/ui/loading/LoadingPageDialog';
import { PopupContentKey } from '@/ui/popups/first-use/PopupContentKey';
import './texts/linkTexts';
import type { LinkedGame } from './LinkedGame';
import type { DeepLinkParameters } from './vocabulary/DeepLinkParameters';

/** How long a link waits for the games that it may name, and for the answer that tells of a new game. */
const kGamesPatience = 5 * kSecondInMillis;
const kAnswerPatience = kSecondInMillis;

const gameStore = () => DependencyContainer.get(DomainStoreTypes.Game);
const dialogUIStore = () => DependencyContainer.get(ScreenStoreTypes.Dialog);

/** Opens the game that a link names, or one against the player whom it names. */
export async function navigateToGame(parameters: DeepLinkParameters): Promise<void> {
  const { qv_find_game, qv_game_id, qv_opponent_id } = parameters;
  if (qv_game_id) return openGame(qv_game_id);
  if (!qv_opponent_id) return;
  if (qv_opponent_id === DependencyContainer.get(DomainStoreTypes.User).loggedInUser?.id) return refuseOwnInvitation();
  const games = gameStore().getActiveGames(({ opponent }) => opponent?.id === qv_opponent_id);
  const game = qv_find_game ? games[0] : games.find(isUntouched);
  if (game) return showGame(game.id, 'Calling RNGameListBridge.showGame via opponentId');
  await beginGame(qv_opponent_id);
}

/** The player has yet to make a move in it: a link that is pressed again leads to the same game. */
const isUntouched = ({ isLocalPlayersTurn, moves }: LinkedGame): boolean =>
  moves.length <= (isLocalPlayersTurn ? 1 : 0);

async function openGame(id: number): Promise<void> {
  const hasFetched = () => gameStore().hasFetchedGamesSinceColdLaunch;
  if (!gameStore().getGame(id)) await comesTrue(hasFetched, kGamesPatience);
  showGame(id, 'Calling RNGameListBridge.showGame');
}

function showGame(qvGameId: number, breadcrumb?: string): void {
  if (breadcrumb) DependencyContainer.get(ServiceTypes.Logging).leaveBreadcrumb(breadcrumb, { qvGameId });
  gameStore().openGame(qvGameId);
}

function refuseOwnInvitation(): void {
  dialogUIStore().show(() => (
    <StandardDialog
      title={loc('create_sorry_title')}
      message={loc('create_error_yourself')}
      buttonText={loc('dialog_ok')}
    />
  ));
}

async function beginGame(opponentId: number): Promise<void> {
  const celebribots = DependencyContainer.find(DomainStoreTypes.Celebribots);
  if (celebribots?.isCelebribot(opponentId)) {
    if (celebribots.isActiveCelebribot(opponentId)) await celebribots.startGame(opponentId, 'deeplink');
    return;
  }
  if (await isLeftToStartGameDialog(opponentId)) return;
  if (beginning.has(opponentId)) return;
  beginning.add(opponentId);
  try {
    if (await isWanted(opponentId)) await createGame(opponentId);
  } finally {
    beginning.delete(opponentId);
  }
}

/** Opponents of games that are about to begin. A player who presses a link twice wants one. */
const beginning = new Set<number>();

/** Links come from anybody: before a game with somebody who is no friend, the player is asked. */
async function isWanted(opponentId: number): Promise<boolean> {
  const userStore = DependencyContainer.get(DomainStoreTypes.User);
  const isSamePlayer = samePlayer();
  try {
    const opponent = userStore.getUser(opponentId) ?? (await userStore.findUserByHubixId(opponentId));
    if (!isSamePlayer()) return false;
    // Nothing is heard of blocked players: the server refuses the game, and the player is told so without a name.
    if (!opponent || opponent.isBot || opponent.isHumanFriend || opponent.isBlockedUser) return true;
    return await askPlayer({
      title: sprintf(loc('link_game_title'), opponent.displayName),
      message: loc('link_game_message'),
      buttonText: loc('link_game_play'),
      secondaryButtonText: loc('link_game_not_now'),
    });
  } catch (error) {
    if (isSamePlayer()) DependencyContainer.find(ScreenStoreTypes.UserGame)?.tellFailure(error);
    return false;
  }
}

/** New players are led into their first game by a dialog of its own, which takes the invitation over. */
async function isLeftToStartGameDialog(opponentId: number): Promise<boolean> {
  const startGameDialog = DependencyContainer.find(ScreenStoreTypes.NuxStartGameDialog);
  if (!startGameDialog?.enabled) return false;
  await startGameDialog.setInvitationData(opponentId, GameCreateType.InviteFriend);
  await DependencyContainer.get(DomainStoreTypes.PopupEvents).whenConfigsAvailable;
  const playerType = () => DependencyContainer.get(DomainStoreTypes.User).loggedInUser?.type ?? 'Unknown';
  await when(() => playerType() !== 'Unknown');
  if (playerType() !== 'New') return false;
  const popupEventsUIStore = DependencyContainer.get(ScreenStoreTypes.PopupEvents);
  return (
    popupEventsUIStore.isPopupContentKeyPending(PopupContentKey.NuxStartGameDialog) ||
    startGameDialog.isDialogDisplaying()
  );
}

async function createGame(opponentId: number): Promise<void> {
  const loading = dialogUIStore().show(() => <LoadingPageDialog />);
  const id = await createGameAgainst(opponentId);
  void loading.dismiss();
  if (id !== undefined && !hasLeft(loading)) showGame(id);
}

/** Answers the new game's id, or nothing after a failure. */
async function createGameAgainst(opponentId: number): Promise<number | undefined> {
  const answer = listenForNewGame();
  const isSamePlayer = samePlayer();
  try {
    const game = await gameStore().createStandardGame(opponentId, GameCreateType.InviteFriend);
    return game?.id ?? (await promiseWithTimeout(answer.gameId, kAnswerPatience));
  } catch (error) {
    DependencyContainer.get(ServiceTypes.Logging).error('DeepLinkStore failed to create game via deeplink', error);
    if (isSamePlayer()) DependencyContainer.find(ScreenStoreTypes.UserGame)?.tellFailure(error);
    return undefined;
  } finally {
    answer.stop();
  }
}

/** The server's answer can tell of the game before the store knows it. */
function listenForNewGame() {
  const eventEmitterService = DependencyContainer.get(ServiceTypes.EventEmitter);
  let tell: (id: number) => void;
  const gameId = new Promise<number>(resolve => (tell = resolve));
  const hear = ({ id }: { readonly id: number }) => tell(id);
  eventEmitterService.addListener(PyxoEvent.PostHubixGames, hear);
  return { gameId, stop: () => eventEmitterService.removeListener(PyxoEvent.PostHubixGames, hear) };
}
