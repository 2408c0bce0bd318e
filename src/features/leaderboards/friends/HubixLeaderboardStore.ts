/*
 * Keeps one board of friends' scores per metric, restored from local storage at init and refreshed
 * from the server. A request goes from `fetch` through `fetchWithUsers` to `askForAll`, which
 * splits the ids into batches and joins their rows. Ranks are worked out only on the joined rows,
 * as a place within one batch says nothing about the whole. The result is written into the
 * observable map, while a failed request is logged and leaves the map as it was.
 */
import { action, observable } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { map, object, serialisable } from '@/core/model';
import { listedPlayers } from '@/features/games-list';
import { HubixLeaderboardModel } from '../models/HubixLeaderboardModel';
import type { IHubixLeaderboardUserResponse } from '../models/leaderboardAnswers';
import { LeaderboardMetric } from '../models/LeaderboardMetric';
import { rankByScore } from './rankByScore';

/** The server is asked with an address: a thousand ids would make it too long. */
const kBatchSize = 500;

/** This week's standings among the player's friends, by metric. */
export class HubixLeaderboardStore extends InjectableBase {
  @serialisable(map(object(HubixLeaderboardModel)), { serverCopy: true }) @observable accessor leaderboards = new Map<
    LeaderboardMetric,
    HubixLeaderboardModel
  >();

  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly hubixLeaderboardService = inject(ServiceTypes.HubixLeaderboard),
    private readonly configStore = inject(DomainStoreTypes.Config),
    private readonly userStore = inject(DomainStoreTypes.User),
  ) {
    super(DomainStoreTypes.HubixLeaderboard);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
  }

  /**
   * The friends and, where there is a current user, the player as well. That case makes a new
   * array at each read, so watchers have to compare contents, as `followBoards` does.
   */
  get leaderboardUserIds(): readonly number[] {
    const { currentUserId, playerFriends } = this.userStore;
    const { friendIds } = playerFriends;
    return currentUserId ? [...friendIds, currentUserId] : friendIds;
  }

  /**
   * Counts as shown while nobody is logged in or the user carries no such setting.
   */
  private get isPlayerShown(): boolean {
    return this.userStore.loggedInUser?.leaderboard_show_user ?? true;
  }

  getLeaderboard(metric: LeaderboardMetric): HubixLeaderboardModel | undefined {
    return this.leaderboards.get(metric);
  }

  fetch(metric: LeaderboardMetric = LeaderboardMetric.TotalPoints, force = false) {
    return this.fetchWithUsers(metric, this.leaderboardUserIds, force);
  }

  /** `ids` are those of the game server. Never fails: after a failure there is no answer, and the board stays. */
  async fetchWithUsers(
    metric: LeaderboardMetric = LeaderboardMetric.TotalPoints,
    ids: readonly number[] = [],
    force = false,
  ): Promise<HubixLeaderboardModel | undefined> {
    const isSamePlayer = samePlayer();
    try {
      // Without a board the left side is undefined, which differs from both true and false, so a
      // first request is wanted too. The same goes for a board filled before the player's
      // visibility changed.
      const isWanted = force || this.getLeaderboard(metric)?.isPlayerShown !== this.isPlayerShown;
      const interval = isWanted ? 0 : this.configStore.getNumber('HubixLeaderboardFreshnessIntervalInSec');
      const rows = await this.askForAll(metric, ids, interval);
      // Another player may have come during the await; rows asked for the former one must not land
      // on their board.
      if (!isSamePlayer()) return undefined;
      if (rows) this.handleFetchLeaderboardSuccess(metric, rows);
      return this.getLeaderboard(metric);
    } catch (error) {
      this.loggingService.error('HubixLeaderboardStore fetchWithUsers', error);
      return undefined;
    }
  }

  /** Nothing where all of it is fresh. Each batch has its own freshness: if one is old, the others are wanted, too. */
  private async askForAll(metric: LeaderboardMetric, ids: readonly number[], interval: number) {
    // 1,200 ids give batches of 500, 500 and 200. No ids give no batches, hence no answer, and the
    // board stays.
    const batches = Array.from({ length: Math.ceil(ids.length / kBatchSize) }, (_, index) =>
      ids.slice(index * kBatchSize, (index + 1) * kBatchSize),
    );
    const ask = (friendIds: readonly number[], freshness: number) =>
      this.hubixLeaderboardService.fetch({ metric, friendIds }, freshness);
    const answers = await Promise.all(batches.map(batch => ask(batch, interval)));
    // An empty list still counts as an answer here, as an array is truthy.
    if (!answers.some(Boolean)) return undefined;
    // `Promise.all` keeps the order, so an answer's index is also that of its batch. Only batches
    // that gave nothing are asked again, with freshness 0.
    const rows = await Promise.all(answers.map(async (answer, index) => answer ?? (await ask(batches[index]!, 0))));
    return rows.flatMap(answer => answer ?? []);
  }

  @action handleFetchLeaderboardSuccess(
    metric: LeaderboardMetric,
    rows: readonly IHubixLeaderboardUserResponse[],
  ): void {
    // An existing board is updated in place, so whoever holds it sees the new rows.
    const board = this.leaderboards.get(metric) ?? new HubixLeaderboardModel();
    board.update(metric, rankByScore(rows), this.userStore.loggedInUser?.id ?? 0, this.isPlayerShown);
    this.leaderboards.set(metric, board);
    const accounts = board.users.map(({ hubixId }) => this.userStore.getUser(hubixId)?.vantrel_account_id ?? 0);
    listedPlayers.get()(accounts);
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    HubixLeaderboardStore: HubixLeaderboardStore;
  }
}
