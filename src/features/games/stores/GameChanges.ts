import { action, runInAction } from 'mobx';
import { kStoreSwapPlusProductId } from '@/core/catalogue/productIds';
import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { DateUtils } from '@/core/time/DateUtils';
import { TimeUtils } from '@/core/time/TimeUtils';
import { isObject } from '@/core/utils/isObject';
import { HttpStatusCodes } from '@/net/request/HttpStatusCodes';
import { isLastingRefusal, isRefusal } from '@/net/request/isRefusal';
import { RequestFailure } from '@/net/request/RequestFailure';
import { GameDataFate } from '../models/GameDataFate';
import type { GameModel } from '../models/GameModel';
import type { MoveRecord } from '../models/MoveModel';
import { gameListBridge } from './gameListBridge';
import type { GameRecords } from './GameRecords';
import type { GameStore } from './GameStore';

interface GameMessage {
  readonly event?: string;
  readonly data?: { readonly move?: MoveRecord };
}

/** Changes single games: their data, by nudges and by moves of the opponent. */
export class GameChanges {
  constructor(
    private readonly store: GameStore,
    private readonly records: GameRecords,
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly gameService = inject(ServiceTypes.Game),
    private readonly nudgeStore = inject(DomainStoreTypes.Nudge),
  ) {}

  readonly updateGameData = async ({ id, game_data }: GameDataChange): Promise<GameDataFate> => {
    if (id < 0) {
      runInAction(() => this.store.getGame(id)?.game_data.updatePartially(game_data));
      return GameDataFate.Taken;
    }
    try {
      const record = await this.gameService.updateGameData(id, game_data);
      if (!record || !(await this.records.inOrder(() => void this.records.merge([record]))))
        return GameDataFate.Unheard;
      if (!this.store.getGame(id)?.isWordRivals) await gameListBridge()?.handleGameDataUpdateResponse?.(record);
      return GameDataFate.Taken;
    } catch (error) {
      this.loggingService.warn('GameStore updateGameData', error);
      return isLastingRefusal(error) ? GameDataFate.Refused : GameDataFate.Unheard;
    }
  };

  readonly nudgeGame = async (gameId: number): Promise<boolean> => {
    const game = this.store.getGame(gameId);
    if (game?.isNudged && !this.nudgeStore.shouldBeNudgeable(game)) return true;
    if (game) this.updateGameWithNudgeTimestamp(game);
    try {
      this.handleNudgeSuccess(gameId, await this.gameService.nudgeGame(gameId));
      return true;
    } catch (error) {
      // Another of the player's devices has done it.
      if (error instanceof RequestFailure && error.status === HttpStatusCodes.Conflict409) return true;
      this.loggingService.error('GameStore nudgeGame', error);
      return !isRefusal(error) && (await this.hasHeardOfNudge(gameId));
    }
  };

  /** Where the answer got lost, the server's game tells. Never fails. */
  private async hasHeardOfNudge(gameId: number): Promise<boolean> {
    const wanted = this.store.getGame(gameId)?.game_data.nudge_count ?? 0;
    const [record] = await this.gameService.fetchGamesWithIds([gameId], 0).catch(() => []);
    return wanted > 0 && Number((record?.game_data as { nudge_count?: unknown } | null)?.nudge_count) >= wanted;
  }

  /** The stamp stays when the nudge fails: better one too few than two. */
  @action private updateGameWithNudgeTimestamp({ game_data }: GameModel): void {
    const nudge_count = (game_data.nudge_count ?? 0) + 1;
    game_data.updatePartially({ nudge_count, nudged: DateUtils.secondsFromEpoch(TimeUtils.serverDate) });
  }

  @action private handleNudgeSuccess(gameId: number, answer: unknown): void {
    if (isObject(answer) && isObject(answer.game_data))
      this.store.getGame(gameId)?.game_data.updatePartially(answer.game_data);
  }

  /** The opponent has moved. A move that does not follow the last one is left to the next fetch. */
  readonly handleGameMessage = action(({ event, data }: GameMessage): void => {
    const move = event === 'moveAdd' ? data?.move : undefined;
    const game = this.store.getGame(move?.game_id);
    if (!move || !game || move.move_index !== game.currentMoveIndex) return;
    try {
      game.addMoves([move]);
      if (!game.isWordRivals) gameListBridge()?.handleNewMoveResponse?.(move);
    } catch (error) {
      this.loggingService.error('GameStore handleAddMove', error);
    }
  });

  readonly handleItemUsed = action((answer: unknown): void => {
    if (!isObject(answer) || answer.product_identifier !== kStoreSwapPlusProductId || !isObject(answer.game_data))
      return;
    this.store.getGame(Number(answer.game_data.game_id))?.game_data.update(answer.game_data);
  });
}

interface GameDataChange {
  readonly id: number;
  readonly game_data: object;
}
