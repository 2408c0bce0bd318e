import { action, compareStructural, computed, observable } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { insist } from '@/core/life-cycle/insist';
import { serialisable } from '@/core/model';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import { LeaderboardUtils } from '../LeaderboardUtils';
import type { HubixLeaderboardUser } from '../models/HubixLeaderboardUser';
import { LeaderboardMetric } from '../models/LeaderboardMetric';
import { LeaderboardTaxonomy } from '../taxonomy/LeaderboardTaxonomy';
import '../texts/leaderboardTexts';

const { AverageWordPoints, Global, TotalPoints } = LeaderboardMetric;

/** Which board is open, and what players do on those among friends. */
export class HubixLeaderboardUIStore extends InjectableBase {
  @serialisable() @observable accessor isAMSTooltipSeen = false;
  @observable private accessor chosenMetric: LeaderboardMetric = Global;

  constructor(
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly hubixLeaderboardStore = inject(DomainStoreTypes.HubixLeaderboard),
    private readonly rewardedLeaderboardsStore = inject(DomainStoreTypes.RewardedLeaderboards),
    private readonly userStore = inject(DomainStoreTypes.User),
  ) {
    super(ScreenStoreTypes.HubixLeaderboard);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
  }

  @action override forgetPlayer(): void {
    this.chosenMetric = Global;
  }

  // Which boards there are

  /** Two at most. */
  @computed get metrics(): readonly LeaderboardMetric[] {
    const { isEnabled, shouldShowAMSTab, shouldShowFriendsTab } = this.rewardedLeaderboardsStore;
    if (!isEnabled) return [TotalPoints, AverageWordPoints];
    if (shouldShowFriendsTab) return [Global, TotalPoints];
    return shouldShowAMSTab ? [Global, AverageWordPoints] : [Global];
  }

  /** The first one where the chosen one has gone. */
  get selectedMetric(): LeaderboardMetric {
    const { chosenMetric, metrics } = this;
    return metrics.includes(chosenMetric) ? chosenMetric : metrics[0]!;
  }

  @action selectMetric(metric: LeaderboardMetric): void {
    this.chosenMetric = metric;
  }

  // The board among friends

  /** The players on the board whom the app knows. */
  @computed get shownUsers(): readonly HubixLeaderboardUser[] {
    const board = this.hubixLeaderboardStore.getLeaderboard(this.selectedMetric);
    return (board?.users ?? []).filter(({ hubixId }) => this.userStore.getUser(hubixId));
  }

  /** Whether anybody but the player stands on it. */
  get shouldShowLeaderboard(): boolean {
    return this.shownUsers.length > 1;
  }

  /** The server has not told of this one yet. */
  get isLoading(): boolean {
    return this.selectedMetric !== Global && !this.hubixLeaderboardStore.getLeaderboard(this.selectedMetric);
  }

  @computed get currentUser(): HubixLeaderboardUser | undefined {
    return this.shownUsers.find(({ hubixId }) => hubixId === this.userStore.currentUserId);
  }
  get rankForLocalUser(): number {
    return this.currentUser?.rank ?? 0;
  }
  get scoreForLocalUser(): number {
    return this.currentUser?.score ?? 0;
  }

  // These never fail.

  fetchTotalPointsMetric = () => this.hubixLeaderboardStore.fetch(TotalPoints);
  fetchAMSMetric = () => this.hubixLeaderboardStore.fetch(AverageWordPoints);
  fetchAllMetrics = () => Promise.all([this.fetchTotalPointsMetric(), this.fetchAMSMetric()]);

  /** Asks for the boards that have a tab, and again for those that have never come. Answers how to end that. */
  readonly followBoards = (): (() => void) => {
    const { hubixLeaderboardStore: store } = this;
    let isOver = false;
    const ask = async (metric: LeaderboardMetric) => {
      await store.fetch(metric);
      if (!store.getLeaderboard(metric)) throw new Error('No board has come');
    };
    const stop = this.follow(
      'boards',
      // On a new phone the friends are known later than their board is asked for. Players may take part again meanwhile.
      () => ({
        metrics: this.metrics.filter(metric => metric !== Global),
        players: store.leaderboardUserIds,
        isPlayerShown: this.rewardedLeaderboardsStore.isShownByServer,
      }),
      ({ metrics }) => {
        const isWanted = () => !isOver;
        for (const metric of metrics) void insist(() => ask(metric), { isWanted });
      },
      { equals: compareStructural },
    );
    return () => {
      isOver = true;
      stop();
    };
  };

  // What the player does

  get canShowAMSToolTip(): boolean {
    return this.initialized && !this.isAMSTooltipSeen;
  }
  @action setAMSTooltipSeen(isSeen: boolean): void {
    this.isAMSTooltipSeen = isSeen;
  }

  handleCellPressed(rank: number): void {
    LeaderboardTaxonomy.trackCellClick(rank);
  }

  /** `view` is what the share sheet points at. */
  handleSharePressed = (view: unknown): void => {
    LeaderboardTaxonomy.trackShareClick();
    const isAverage = this.selectedMetric === AverageWordPoints;
    LeaderboardUtils.handleSharePressed(
      sprintf(
        loc(isAverage ? 'leaderboards_share_average' : 'leaderboards_share_friends'),
        numberText(this.scoreForLocalUser),
      ),
      sprintf(loc('leaderboards_share_short'), numberText(this.rankForLocalUser)),
      view,
      this.trackShareAction,
    );
  };

  trackLeaderboardOpened = (): void => LeaderboardTaxonomy.trackLeaderboardOpened();
  trackShareAction = (target: string): void => LeaderboardTaxonomy.trackShareAction(target);
}

declare module '@/core/container/Token' {
  interface Bound {
    HubixLeaderboardUIStore: HubixLeaderboardUIStore;
  }
}
