/*
 * Offers the games that wait for the player's move and opens the chosen one. Building also tends
 * the list of ignored games in the store: it is pruned first, and cleared when it would leave no
 * card although games are waiting.
 */
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { GameTypeColors } from '@/ui/theme/tokens';
import type { AfterTurnCard, AfterTurnCellProps } from '../slots';
import { AfterTurnBaseCell } from '../dialog/AfterTurnBaseCell';
import { AfterTurnCellType } from '../models/AfterTurnCellType';
import { CardClock } from './CardClock';
import { CellAvatar } from './CellAvatar';
import { gameOf, pendingFields, type PendingGameCellData } from './gameCell';
import { filteredYourTurnGames, sortedYourTurnGames } from './ownGames';

interface YourMoveCellData extends PendingGameCellData {
  readonly isOpenPracticePartnerGame: boolean;
}

/** When every game has been passed over too often, all come back. */
export function buildYourMoveCellData(count: number): readonly YourMoveCellData[] {
  const afterTurnStore = DependencyContainer.get(DomainStoreTypes.AfterTurn);
  // Goes before the filter below, which reads the excluded games from the same store.
  afterTurnStore.pruneIgnoredGames();
  const all = sortedYourTurnGames();
  const wanted = filteredYourTurnGames();
  // With no games at all there is nothing to bring back, so the list is left alone.
  if (wanted.length === 0 && all.length > 0) afterTurnStore.clearIgnoredGames();
  // `wanted` was worked out before the clearing and is still empty, hence `all`. With games 1, 2,
  // 3 and 2 excluded, 1 and 3 are offered; with all three excluded, 1, 2 and 3 are.
  return (wanted.length > 0 ? wanted : all).slice(0, count).map(game => ({
    ...pendingFields(game),
    cellType: AfterTurnCellType.YourMove,
    buttonText: loc('atux_button_text_play'),
    isOpenPracticePartnerGame: game.isAgainstOpenPracticePartner,
  }));
}

const AfterTurnYourMoveCell = ({ model, onRemoveItem }: AfterTurnCellProps<YourMoveCellData>) => (
  <AfterTurnBaseCell {...{ model, onRemoveItem }} stripeColor={GameTypeColors.classic}>
    <CellAvatar user={model.user} />
    <CardClock time={model.timePending} />
  </AfterTurnBaseCell>
);

export default {
  build: buildYourMoveCellData,
  leavesDrawer: true,
  press: ({ gameId }) => DependencyContainer.get(DomainStoreTypes.Game).openGame(gameId),
  // A game that can no longer be found counts as over too.
  isOver: cell => !gameOf(cell)?.isLocalPlayersTurn,
  Cell: AfterTurnYourMoveCell,
} satisfies AfterTurnCard<YourMoveCellData>;
