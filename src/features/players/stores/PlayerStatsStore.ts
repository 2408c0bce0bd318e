import { action } from 'mobx';
import { DependencyContainer, DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { mapAsArray, object, serialisable } from '@/core/model';
import { isObject } from '@/core/utils/isObject';
import { inBatches } from '@/net/request/inBatches';
import type { IUserRivalryResponse, RivalryStatsModel } from '../models/RivalryStatsModel';
import { StatsModel, type WinLossCount } from '../models/StatsModel';
import type { UserModel } from '../models/UserModel';
import type { StatsRecord } from '../services/UserService';
import { persistedMap, UserBasedMap, type IsPersistable } from './UserBasedMap';

class PlayerStatsMap extends UserBasedMap<StatsModel> {
  getOrAddStatsModel(userId: number): StatsModel {
    const known = this.get(userId);
    if (known) return known;
    const stats = new StatsModel();
    stats.userId = userId;
    this.set(userId, stats);
    return stats;
  }

  /** Drops the others' records, and each record against one of them. */
  override prune(userIds: Iterable<number>): void {
    const wanted = new Set(userIds);
    super.prune(wanted);
    for (const stats of this.values()) stats.pruneRivalries(wanted);
  }
}

/** An error page in place of a list holds none. */
const recordsOf = <Item extends object>(answer: readonly Item[] | null | undefined): readonly Item[] =>
  Array.isArray(answer) ? answer.filter((record): record is Item => isObject(record)) : [];

/** Players' figures, and how the signed-in player has fared against each of them. By user id. */
export class PlayerStatsStore extends InjectableBase {
  @serialisable(mapAsArray(object(StatsModel), 'userId'), { serverCopy: true }) statsMap = persistedMap<StatsModel>();
  readonly stats = new PlayerStatsMap(this.statsMap);

  constructor(
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly userService = inject(ServiceTypes.User),
  ) {
    super(DomainStoreTypes.Stats);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
  }

  override forgetPlayer(): void {
    this.stats.forget();
  }

  /** Nothing before it is known. */
  get loggedInUserStats(): StatsModel | undefined {
    const userId = this.currentUserId;
    return userId === null ? undefined : this.stats.get(userId);
  }

  /** By the opponents' user ids. */
  get loggedInUserRivalryStats(): ReadonlyMap<number, RivalryStatsModel> | undefined {
    return this.loggedInUserStats?.rivalryStats;
  }

  getStatsModel(userId: number): StatsModel | undefined {
    return this.stats.get(userId);
  }

  getRivalryStatForOpponent(userId: number): RivalryStatsModel | undefined {
    return this.loggedInUserRivalryStats?.get(userId);
  }

  /** The first player's results against the second: known where one of them is signed in. */
  getHeadToHeadStats(userId: number, opponentId: number): { readonly winLossCount: WinLossCount } | undefined {
    const isOwn = userId === this.currentUserId;
    if (!isOwn && opponentId !== this.currentUserId) return undefined;
    const rivalry = this.getRivalryStatForOpponent(isOwn ? opponentId : userId);
    if (!rivalry) return undefined;
    const { wins, losses, ties: tieCount } = rivalry;
    const [winCount, lossCount] = isOwn ? [wins, losses] : [losses, wins];
    return { winLossCount: { winCount, lossCount, tieCount } };
  }

  /** A failure reaches the caller. */
  async fetchUserStats(userIds: readonly number[]): Promise<void> {
    if (userIds.length === 0) return;
    const answer = await this.userService.fetchUserStats(userIds);
    if (answer && !Array.isArray(answer)) throw new Error('The answer is no list of figures');
    this.mergeStats(recordsOf(answer));
  }

  /** Answers whether the server was reached. Never fails. */
  async fetchUserRivalriesStats(users: readonly Pick<UserModel, 'id'>[]): Promise<boolean> {
    const ids = users.map(({ id }) => id);
    const answers = await inBatches(ids, batch => this.userService.fetchUserRivalriesWithHubixIds(batch, 0));
    this.mergeRivalries(answers.flatMap(recordsOf));
    return !answers.includes(undefined);
  }

  setIsPersistableFilter(isPersistable: IsPersistable<StatsModel>): void {
    this.stats.setIsPersistableFilter(isPersistable);
  }

  @action prune(userIds: Iterable<number>): void {
    this.stats.prune(userIds);
  }

  @action updateMaps(userIds?: Iterable<number>): void {
    this.stats.updateMaps(userIds);
  }

  private get currentUserId(): number | null {
    return DependencyContainer.get(DomainStoreTypes.User).currentUserId;
  }

  @action private mergeStats(records: readonly StatsRecord[]): void {
    for (const record of records) {
      const userId = Number(record.user_id);
      if (userId > 0) this.stats.getOrAddStatsModel(userId).update(record);
    }
  }

  @action private mergeRivalries(records: readonly IUserRivalryResponse[]): void {
    const { currentUserId } = this;
    const rivalries = records.filter(({ userId }) => Number(userId) > 0);
    if (currentUserId && rivalries.length > 0) {
      this.stats.getOrAddStatsModel(currentUserId).updateRivalryStats(rivalries);
    }
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    PlayerStatsStore: PlayerStatsStore;
  }
}
