import { action, runInAction } from 'mobx';
import type { GameCreateType } from '@/core/bridge/GameCreateType';
import { GameType } from '@/core/bridge/GameType';
import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { LocaleCode } from '@/core/text/LocaleCode';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { isObject, recordsOf } from '@/core/utils/isObject';
import { UserGroup } from '@/features/players';
import { HttpStatusCodes } from '@/net/request/HttpStatusCodes';
import { isRefusal } from '@/net/request/isRefusal';
import { RequestFailure } from '@/net/request/RequestFailure';
import { getHubixCreateType } from '../models/createTypes';
import type { GameRecord } from '../models/GameFields';
import type { GameModel } from '../models/GameModel';
import { GameUtils } from '../models/GameUtils';
import type { CreateGameParams } from '../services/GameService';
import type { GameFetches } from './GameFetches';
import { gameListBridge } from './gameListBridge';
import type { GameRecords } from './GameRecords';
import type { GameStore } from './GameStore';

const expectedRefusals: readonly unknown[] = [HttpStatusCodes.Conflict409, HttpStatusCodes.PreconditionFailed412];
const isExpected = (error: unknown): boolean =>
  error instanceof RequestFailure && expectedRefusals.includes(error.status);

/** The same game asked for again within this time is a double tap. */
const kDoubleTap = 3 * kSecondInMillis;

interface Creation {
  answer: Promise<GameModel | undefined>;
  game?: GameModel | undefined;
}

/** The parameters without those that differ from try to try. */
const wishOf = (params: CreateGameParams): string =>
  JSON.stringify({ ...params, random_seed: undefined, ts: undefined });

/** Makes games on the server. */
export class NewGames {
  private readonly creations = new Map<string, Creation>();
  /** The seeds of those that are being asked for now. Another one like them is no second try. */
  private readonly underWay = new Set<number>();

  constructor(
    private readonly store: GameStore,
    private readonly records: GameRecords,
    private readonly fetches: GameFetches,
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly gameService = inject(ServiceTypes.Game),
    private readonly userStore = inject(DomainStoreTypes.User),
  ) {}

  forgetPlayer(): void {
    this.creations.clear();
    this.underWay.clear();
  }

  readonly createGame = (params: CreateGameParams): Promise<GameModel | undefined> => {
    const key = JSON.stringify(params);
    const known = this.creations.get(key);
    // A game can end within a moment, and then the player wants another one.
    if (known && known.game?.isActive !== false) return known.answer;
    const creation: Creation = { answer: this.createOnce(params) };
    this.creations.set(key, creation);
    const forget = () => this.creations.get(key) === creation && this.creations.delete(key);
    creation.answer.then(game => {
      creation.game = game;
      setTimeout(forget, kDoubleTap);
    }, forget);
    return creation.answer;
  };

  readonly createStandardGame = (
    opponentId: number,
    createType: GameCreateType,
    gameType: GameType = GameType.Classic,
    language?: LocaleCode,
  ): Promise<GameModel | undefined> => {
    const game_lang = language ?? this.userStore.loggedInUser?.defaultLocale ?? LocaleCode.EN;
    const create_type = getHubixCreateType(createType, gameType);
    return this.createGame({ create_type, game: { game_data: { game_lang } }, opponent_id: opponentId });
  };

  readonly addOrUpdateGameFromResponse = (record: GameRecord): Promise<boolean> => {
    const madeAt = Date.now();
    return this.records.inOrder(() => this.handleGameCreateSuccess(record, madeAt));
  };

  private handleGameCreateSuccess(record: GameRecord, madeAt: number): void {
    for (const { id } of recordsOf(record.users)) {
      if (this.userStore.getUser(id)) continue;
      void this.userStore.fetchUsersAndProfilesByHubixIds([id], UserGroup.CurrentOpponents);
    }
    this.records.merge([record], madeAt);
  }

  /**
   * After a lost answer the server may have made the game already. Another try finds that game in place of making a
   * second one. It fails as long as the games cannot be fetched.
   */
  private async createOnce(wanted: CreateGameParams): Promise<GameModel | undefined> {
    const wish = wishOf(wanted);
    const lost = this.store.openWishes.find(each => wishOf(each) === wish && !this.underWay.has(each.random_seed!));
    if (lost) {
      if (!(await this.fetchAll())) throw new RequestFailure('Nobody knows whether the game was made', 'games');
      this.closeWish(lost);
      const game = this.findGame(lost);
      // The player has moved in it since, and now wants another game.
      if (game?.isActive && game.moveCountByLocalUser === 0) return game;
    }
    const random_seed = wanted.random_seed ?? GameUtils.getRandomSeed();
    return this.fulfil({ ...wanted, random_seed, ts: wanted.ts ?? TimeUtils.serverTime });
  }

  private async fulfil(params: CreateGameParams): Promise<GameModel | undefined> {
    const seed = params.random_seed!;
    runInAction(() => (this.store.openWishes = [...this.store.openWishes, params]));
    // The app may end at any moment.
    void this.localStorageService.flush();
    this.underWay.add(seed);
    try {
      const game = await this.create(params);
      this.closeWish(params);
      return game;
    } catch (error) {
      if (isRefusal(error)) this.closeWish(params);
      throw error;
    } finally {
      this.underWay.delete(seed);
    }
  }

  @action private closeWish({ random_seed }: CreateGameParams): void {
    this.store.openWishes = this.store.openWishes.filter(wish => wish.random_seed !== random_seed);
  }

  private async create(params: CreateGameParams): Promise<GameModel | undefined> {
    const isSamePlayer = samePlayer();
    try {
      const record: unknown = await this.gameService.createGame(params);
      await this.records.whenMerged;
      if (!isSamePlayer()) return undefined;
      if (!isObject(record)) {
        const details = JSON.stringify({ params, response: record });
        this.loggingService.error('GameStore createGame - 200 corrupt data', details);
        return undefined;
      }
      await gameListBridge()?.handleCreateGameResponse?.(record);
      return this.store.getGame(record.id as number);
    } catch (error) {
      const game = isRefusal(error) ? undefined : await this.findUnansweredGame(params);
      if (game) return game;
      if (!isExpected(error)) this.loggingService.warn('GameStore createGame', error);
      throw error;
    }
  }

  /** The server may have made the game though its answer was lost. */
  private async findUnansweredGame(params: CreateGameParams): Promise<GameModel | undefined> {
    return (await this.fetchAll()) ? this.findGame(params) : undefined;
  }

  private async fetchAll(): Promise<boolean> {
    const isFetched = (await this.fetches.fetchGames({ forceRefresh: true })) !== undefined;
    await this.fetches.whenChecked;
    return isFetched;
  }

  /** No two games have the same seed. */
  private findGame({ random_seed }: CreateGameParams): GameModel | undefined {
    return this.store.games.find(game => game.random_seed === random_seed);
  }
}
