import { GameType } from '@/core/bridge/GameType';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import type { GameModel } from './GameModel';
import { getMoveType } from './getMoveType';
import type { MoveModel } from './MoveModel';
import { MoveType } from './moveTypes';

/** What the server says of every move. */
export type StoredMove = Pick<MoveModel, 'id' | 'game_id' | 'user_id' | 'from_x' | 'from_y' | 'to_x' | 'to_y'>;
type MoveCreateEvent = { readonly move?: object };

/** These ids belong to moves that the server never saw. */
const kFirstLocalId = 149_256_605_881;
const kLastLocalId = 149_956_605_881;

const turns: ReadonlySet<MoveType> = new Set([MoveType.Play, MoveType.Pass, MoveType.Swap]);
const betweenTwo: ReadonlySet<GameType | undefined> = new Set([GameType.Classic, GameType.FastPlay]);

/** Questions to single moves. */
export class MoveUtils {
  static getMoveType = getMoveType;

  static isValidServerMoveId = (id: number): boolean => (id > 0 && id < kFirstLocalId) || id > kLastLocalId;

  /** Whether the signed-in player has made this move, in a game of a kind that `isWanted`. */
  static isValidLocalPlayerMove(
    move: StoredMove | null | undefined,
    isWanted: (gameType: GameType | undefined) => boolean,
    game?: GameModel,
  ): boolean {
    const player = DependencyContainer.get(DomainStoreTypes.User).loggedInUser;
    if (!move || !player) return false;
    const { gameType } = game ?? DependencyContainer.get(DomainStoreTypes.Game).getGame(move.game_id) ?? {};
    return move.id > 0 && move.user_id === player.id && isWanted(gameType) && turns.has(getMoveType(move));
  }

  static isValidLocalPlayerPvpMove = (move: StoredMove | null | undefined, game?: GameModel): boolean =>
    MoveUtils.isValidLocalPlayerMove(move, gameType => betweenTwo.has(gameType), game);

  /** A listener for accepted moves. Its handler hears only of the player's own moves in games between two. */
  static filterGameMoveCreateEvent =
    (handler: (event: MoveCreateEvent) => unknown) =>
    (event: MoveCreateEvent): unknown =>
      MoveUtils.isValidLocalPlayerPvpMove(event.move as StoredMove | undefined) ? handler(event) : undefined;
}
