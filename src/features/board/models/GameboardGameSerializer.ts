import { computed, observableRef } from 'mobx';
import type { GameModel, MoveModel } from '@/features/games';
import { GameboardMoveModel } from './GameboardMoveModel';
import { GameboardUserModel } from './GameboardUserModel';

/**
 * Any game for the native board. As long as an observer follows the game, a new move makes one new record and keeps the
 * others.
 */
export class GameboardGameSerializer {
  @observableRef private accessor game: GameModel | undefined;
  /** By the move: a move keeps its record as long as it stays the same. */
  private readonly moveModels = new WeakMap<MoveModel, GameboardMoveModel>();

  constructor(game?: GameModel) {
    this.game = game;
  }

  setGame(game: GameModel | undefined): void {
    this.game = game;
  }

  @computed get users(): readonly GameboardUserModel[] {
    const { game_data, users = [] } = this.game ?? {};
    return users.map(user => new GameboardUserModel(user, game_data?.goal_index, game_data?.challenge_id));
  }

  @computed get moves(): readonly (GameboardMoveModel | undefined)[] {
    return Array.from(this.game?.moves ?? [], move => move && this.modelOf(move));
  }

  private modelOf(move: MoveModel): GameboardMoveModel {
    const known = this.moveModels.get(move);
    if (known) return known;
    const model = new GameboardMoveModel(move);
    this.moveModels.set(move, model);
    return model;
  }

  @computed get serializedUsers(): readonly unknown[] {
    return this.users.map(orNull);
  }

  @computed get serializedMoves(): readonly unknown[] {
    return this.moves.map(orNull);
  }

  @computed get serializedModel(): object | undefined {
    const { game } = this;
    if (!game) return undefined;
    return {
      create_type: game.create_type,
      created_at: game.created_at,
      created_by_user_id: game.created_by_user_id,
      current_move_user_id: game.turnUserId,
      game_data: game.game_data.toJSON(),
      hasPlayerSeenGameOver: game.hasPlayerSeenGameOver,
      id: game.id,
      localPlayerTileset: game.localPlayerTileset,
      moves: this.serializedMoves,
      opponentTileset: game.opponentTileset,
      random_seed: game.random_seed,
      users: this.serializedUsers,
    };
  }
}

/** What cannot be described leaves an empty place, and the rest of the game is there. */
const orNull = (model: { readonly serializedModel: object | undefined } | undefined): object | null => {
  try {
    return model?.serializedModel ?? null;
  } catch {
    return null;
  }
};
