import type { GameCreateType } from '@/core/bridge/GameCreateType';
import { GameType } from '@/core/bridge/GameType';
import { LocaleCode } from '@/core/text/LocaleCode';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { isObject } from '@/core/utils/isObject';
import { UserGroup } from '@/features/players';
import { HttpStatusCodes } from '@/net/request/HttpStatusCodes';
import { RequestFailure } from '@/net/request/RequestFailure';
import { getHubixCreateType } from '../models/createTypes';
import type { GameRecord } from '../models/GameFields';
import type { GameModel } from '../models/GameModel';
import { GameUtils } from '../models/GameUtils';
import type { CreateGameParams } from '../services/GameService';
import { FetchedGames } from './FetchedGames';
import { gameListBridge } from './SyncedGames';

const expectedRefusals: readonly unknown[] = [HttpStatusCodes.Conflict409, HttpStatusCodes.PreconditionFailed412];

/** The same game asked for again within this time is a double tap. */
const kDoubleTap = 3 * kSecondInMillis;

/** Makes games on the server. */
export abstract class CreatedGames extends FetchedGames {
  private readonly creations = new Map<string, Promise<GameModel | undefined>>();

  override forgetPlayer(): void {
    super.forgetPlayer();
    this.creations.clear();
  }

  /** Fails when the server refuses: with 412 the player has too many games, with 409 the opponent. */
  createGame(params: CreateGameParams): Promise<GameModel | undefined> {
    const key = JSON.stringify(params);
    const known = this.creations.get(key);
    if (known) return known;
    const creation = this.create({
      ...params,
      random_seed: params.random_seed ?? GameUtils.getRandomSeed(),
      ts: params.ts ?? TimeUtils.serverTime,
    });
    this.creations.set(key, creation);
    const forget = () => this.creations.get(key) === creation && this.creations.delete(key);
    creation.then(() => setTimeout(forget, kDoubleTap), forget);
    return creation;
  }

  createStandardGame(
    opponentId: number,
    createType: GameCreateType,
    gameType: GameType = GameType.Classic,
    language?: LocaleCode,
  ): Promise<GameModel | undefined> {
    const game_lang = language ?? this.userStore.loggedInUser?.defaultLocale ?? LocaleCode.EN;
    const create_type = getHubixCreateType(createType, gameType);
    return this.createGame({ create_type, game: { game_data: { game_lang } }, opponent_id: opponentId });
  }

  /** Takes a game over that another store has got from the server. */
  addOrUpdateGameFromResponse(record: GameRecord): Promise<boolean> {
    return this.merge(() => this.handleGameCreateSuccess(record));
  }

  protected handleGameCreateSuccess(record: GameRecord): void {
    for (const { id } of Array.isArray(record.users) ? record.users : []) {
      if (this.userStore.getUser(id)) continue;
      void this.userStore.fetchUsersAndProfilesByHubixIds([id], UserGroup.CurrentOpponents);
    }
    const game = this.mergeGameResponse(record);
    if (game) this.newGameIds.add(game.id);
  }

  private async create(params: CreateGameParams): Promise<GameModel | undefined> {
    const isSamePlayer = this.localStorageService.samePlayer();
    try {
      const record: unknown = await this.gameService.createGame(params);
      await this.whenMerged;
      if (!isSamePlayer()) return undefined;
      if (!isObject(record)) {
        const details = JSON.stringify({ params, response: record });
        this.loggingService.error('GameStore createGame - 200 corrupt data', details);
        return undefined;
      }
      await gameListBridge()?.handleCreateGameResponse?.(record);
      return this.getGame(record.id as number);
    } catch (error) {
      const isAnswered = error instanceof RequestFailure && error.status !== undefined;
      const game = isAnswered ? undefined : await this.findUnansweredGame(params);
      if (game) return game;
      if (!isAnswered || !expectedRefusals.includes(error.status)) {
        this.loggingService.warn('GameStore createGame', error);
      }
      throw error;
    }
  }

  /** The server may have made the game though its answer was lost: the seed tells it. */
  private async findUnansweredGame({ random_seed }: CreateGameParams): Promise<GameModel | undefined> {
    if (!(await this.fetchGames({ forceRefresh: true }))) return undefined;
    await this.whenChecked;
    return this.games.find(game => game.random_seed === random_seed);
  }
}
