import { when } from 'mobx';
import type { GameCreateType } from '@/core/bridge/GameCreateType';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loc } from '@/core/text/loc';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { comesTrue } from '@/core/utils/comesTrue';
import type { UserModel } from '@/features/players';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { hasLeft } from '@/ui/loading/hasLeft';
import { LoadingSpinnerDialog } from '@/ui/loading/LoadingSpinnerDialog';
import '@/ui/texts/uiTexts';
import './texts/firstGamesTexts';
import { MultiOpponentSelectorSuccessDialog } from './MultiOpponentSelectorSuccessDialog';
import { MultiOpponentSelectorTaxonomy } from './MultiOpponentSelectorTaxonomy';

interface Selection {
  readonly opponentIds: readonly number[];
  readonly createType: GameCreateType;
  /** The analytics know each opponent by it. */
  readonly getUserType: (user: UserModel) => string;
  /** The dialog in which they were chosen. */
  readonly whenClosed: Promise<void> | undefined;
  /** At least one game has begun. */
  readonly onBegun: () => void;
  /** No game has begun, and the player has been told. */
  readonly onNone: () => void;
  /** Runs before the first game opens. */
  readonly onOpen: () => void;
}

const kReason = 'MultiOpponentSelector';
/** What tells of a failure may have to load. */
const kPatience = 5 * kSecondInMillis;

/** Begins a game with each opponent, says how many there are and opens the first. Other popups wait until then. */
export async function playSelected(selection: Selection): Promise<void> {
  const popupStore = DependencyContainer.get(ScreenStoreTypes.Popup);
  popupStore.suppressPopups(true, kReason);
  try {
    await beginGames(selection);
  } finally {
    popupStore.suppressPopups(false, kReason);
  }
}

async function beginGames(selection: Selection): Promise<void> {
  const { opponentIds, createType, getUserType, whenClosed, onBegun, onNone, onOpen } = selection;
  const isSamePlayer = samePlayer();
  const dialogUIStore = DependencyContainer.get(ScreenStoreTypes.Dialog);
  await whenClosed;
  const spinner = dialogUIStore.show(() => <LoadingSpinnerDialog />);
  let failure: unknown;
  const gameIds = await DependencyContainer.get(ScreenStoreTypes.MultiOpponentSelector).startGames(
    opponentIds,
    createType,
    reason => {
      failure = reason;
    },
  );
  await spinner.dismiss();
  if (!isSamePlayer()) return;
  trackGames(gameIds, { opponentIds, createType, getUserType });
  const [firstId] = gameIds;
  // A player who has left finds the games on home, or the choice at the next start.
  if (hasLeft(spinner)) return firstId === undefined ? undefined : onBegun();
  if (firstId === undefined) {
    tellFailure(failure);
    await comesTrue(() => dialogUIStore.isShowingDialog, kPatience);
    await when(() => !dialogUIStore.isShowingDialog);
    return isSamePlayer() ? onNone() : undefined;
  }
  onBegun();
  // The chosen players are no longer new to the player: others take their places among the suggestions.
  void DependencyContainer.get(DomainStoreTypes.Discover).fetchDiscoverCandidates();
  await dialogUIStore.show(() => <MultiOpponentSelectorSuccessDialog numOfGames={gameIds.length} />).whenDismissed;
  if (!isSamePlayer()) return;
  onOpen();
  DependencyContainer.get(DomainStoreTypes.Game).openGame(firstId);
}

function trackGames(
  gameIds: readonly number[],
  { opponentIds, createType, getUserType }: Pick<Selection, 'opponentIds' | 'createType' | 'getUserType'>,
): void {
  const gameStore = DependencyContainer.get(DomainStoreTypes.Game);
  const userStore = DependencyContainer.get(DomainStoreTypes.User);
  const games = gameIds.flatMap(id => gameStore.getGame(id) ?? []);
  for (const user of userStore.getUsers(opponentIds)) {
    const game = games.find(({ opponent }) => opponent === user);
    MultiOpponentSelectorTaxonomy.trackGameCreationStatus(createType, getUserType(user), user.id, game);
  }
}

/** One dialog for all games. */
function tellFailure(failure: unknown): void {
  if (DependencyContainer.get(ScreenStoreTypes.UserGame).showCreateGameError(failure)) return;
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
    <StandardDialog
      title={loc('new_react_dialog_game_start_error_title')}
      message={loc('new_react_dialog_game_start_error_message')}
      buttonText={loc('dialog_ok')}
    />
  ));
}
