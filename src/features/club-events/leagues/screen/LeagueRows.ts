import { compareStructural, computed, observable, runInAction } from 'mobx';
import { DependencyContainer, DomainStoreTypes, follow, inject, ServiceTypes } from '@/core/container';
import { insist } from '@/core/life-cycle/insist';
import type { GuildModel } from '@/features/clubs';
import type { LeaderboardUserModel } from '@/features/leaderboards';
import { stackedPlaces } from '@/ui/layout/stackedPlaces';

/** In points. */
export const kGuildsLeaderboardCellHeight = 58;
export const GuildsLeaderboardConstants = { promotionDemotionZoneHeight: 30 } as const;
/** Above the first row. */
export const kTopSpace = 14;

/** How long unknown clubs gather before the app asks the server about them, in milliseconds. */
const kDelay = 500;

export interface LeagueRow {
  readonly guild: GuildModel;
  readonly user: LeaderboardUserModel;
  /** Among those that are shown, from 1. */
  readonly rank: number;
}
/** A club, or a line between those that go up, stay and go down. */
export type LeagueItem = LeagueRow | 'up' | 'down';
export const isRow = (item: LeagueItem | undefined): item is LeagueRow => typeof item === 'object';

/** With the lines. A board that is no longer than those who go up is closed by their line. */
export function withZones(rows: readonly LeagueRow[], up: number, down: number): readonly LeagueItem[] {
  const climbing = Math.min(up, rows.length);
  const staying = down > 0 ? Math.max(rows.length - down, climbing) : rows.length;
  return [
    ...rows.slice(0, climbing),
    ...(climbing > 0 ? (['up'] as const) : []),
    ...rows.slice(climbing, staying),
    ...(staying < rows.length ? (['down'] as const) : []),
    ...rows.slice(staying),
  ];
}

/** The club's board as it is drawn. It only has ids: the clubs themselves come later. */
export class LeagueRows {
  /** The server does not know them any more. */
  private readonly goneClubs = observable.set<number>();
  /** All clubs of this board were known once. */
  @observable private accessor shownBoardId: string | undefined;

  constructor(
    private readonly leaderboardStore = inject(DomainStoreTypes.GuildsLeaderboard),
    private readonly guildsStore = inject(DomainStoreTypes.Guilds),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  private get users(): readonly LeaderboardUserModel[] {
    return this.leaderboardStore.currentGuildLeaderboard?.users ?? [];
  }

  /** The ids of clubs that are still unknown. */
  @computed get unfetched(): readonly number[] {
    const isMissing = ({ plid }: LeaderboardUserModel) => !this.guildsStore.getGuild(plid) && !this.goneClubs.has(plid);
    return this.users.filter(isMissing).map(({ plid }) => plid);
  }

  /** Ranks would be wrong before all have come. A club that joins later takes its place once it is known. */
  get isLoading(): boolean {
    return this.unfetched.length > 0 && this.shownBoardId !== this.leaderboardStore.currentGuildLeaderboard?.id;
  }

  @computed get items(): readonly LeagueItem[] {
    const known = this.users.flatMap(user => {
      const guild = this.guildsStore.getGuild(user.plid);
      return guild ? { guild, user } : [];
    });
    const rows = known.map((row, index) => ({ ...row, rank: index + 1 }));
    const { currentGuildTier = '', demotionZone, promotionZone } = this.leaderboardStore;
    return withZones(rows, promotionZone(currentGuildTier), demotionZone(currentGuildTier));
  }

  @computed get places() {
    const heights = this.items.map(item =>
      isRow(item) ? kGuildsLeaderboardCellHeight : GuildsLeaderboardConstants.promotionDemotionZoneHeight,
    );
    return stackedPlaces(heights, kTopSpace);
  }

  /** The index of the player's club, or -1. */
  @computed get ownIndex(): number {
    return this.items.findIndex(item => isRow(item) && item.guild === this.guildsStore.currentGuild);
  }

  /** Finds clubs as long as the board is there. Answers how to stop. */
  readonly follow = (): (() => void) => {
    let isThere = true;
    const stopNoting = follow(
      'GuildsLeaderboardList.shownBoard',
      () => (this.unfetched.length === 0 ? this.leaderboardStore.currentGuildLeaderboard?.id : undefined),
      id => id !== undefined && runInAction(() => (this.shownBoardId = id)),
    );
    const stop = follow(
      'GuildsLeaderboardList.fetchGuildReaction',
      () => this.unfetched,
      ids => ids.length > 0 && void this.fetch(() => isThere),
      { delay: kDelay, equals: compareStructural },
    );
    return () => {
      isThere = false;
      stopNoting();
      stop();
    };
  };

  private fetch(isThere: () => boolean): Promise<void> {
    const asked = this.unfetched;
    const find = async () => {
      await this.guildsStore.fetchBatchGuilds(asked);
      const gone = asked.filter(id => !this.guildsStore.getGuild(id));
      runInAction(() => gone.forEach(id => this.goneClubs.add(id)));
    };
    return insist(find, {
      isWanted: () => isThere() && compareStructural(this.unfetched, asked),
      onFailure: error => this.loggingService.info('GuildsLeaderboardList fetchBatchGuilds', error),
    });
  }
}

export const rewardsOf = ({ user }: LeagueRow) => {
  const { currentGuildTier, guildLeaderboardRewardConfigModel } = DependencyContainer.get(
    DomainStoreTypes.GuildsLeaderboard,
  );
  return guildLeaderboardRewardConfigModel.rewardsFor(currentGuildTier, user.rank);
};
