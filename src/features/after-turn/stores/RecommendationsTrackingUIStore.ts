import { action, observable } from 'mobx';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { inject, InjectableBase, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { date, map, raw, serialisable } from '@/core/model';
import { DateUtils } from '@/core/time/DateUtils';
import { TimeUtils } from '@/core/time/TimeUtils';
import { UserModel } from '@/features/players';
import type { AfterTurnCellData } from '../models/AfterTurnCellData';
import { AfterTurnCellType } from '../models/AfterTurnCellType';
import { RecommendationsTaxonomy, RecommendationSurfacingPoint } from '../RecommendationsTaxonomy';

const { DiscoverAtux, DiscoverFriends, DiscoverGamesList, MotdAtux, MotdGamesList, PickMyMatchAtux } =
  RecommendationSurfacingPoint;

/** Counts once a day for each place who was recommended there, and how many of them not for the first time. */
export class RecommendationsTrackingUIStore extends InjectableBase {
  /** The account ids that were counted last. */
  @serialisable(map(raw())) @observable accessor surfacedPlidMap = new Map<string, readonly number[]>();
  /** When that was, by the server's clock, which also says what day it is. */
  @serialisable(map(date())) @observable accessor surfacedTimeMap = new Map<string, Date>();

  constructor(private readonly localStorageService = inject(ServiceTypes.LocalStorage)) {
    super(ScreenStoreTypes.RecommendationsTracking);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
  }

  trackAtuxSurfacing(cells: readonly AfterTurnCellData[]): void {
    const plidsIn = (wanted: AfterTurnCellType) =>
      cells.flatMap(({ cellType, user }) => (cellType === wanted && user ? user.plid : []));
    this.track(MotdAtux, plidsIn(AfterTurnCellType.Motd));
    this.track(DiscoverAtux, plidsIn(AfterTurnCellType.PlaySomeoneNew));
    this.track(PickMyMatchAtux, plidsIn(AfterTurnCellType.PickMyMatch));
  }

  /** Among the candidates are cells that stand for no player. */
  trackDiscoverSurfacing(candidates: readonly unknown[], fromScreen: string): void {
    const players = candidates.filter(candidate => candidate instanceof UserModel);
    const plids = players.map(player => player.vantrel_account_id);
    this.track(fromScreen === Taxonomy.social ? DiscoverFriends : DiscoverGamesList, plids);
  }

  @action track(point: RecommendationSurfacingPoint, plids: readonly number[]): void {
    // What the device has kept would come over it.
    if (!this.initialized) return void this.whenInitialized.then(() => this.track(point, plids));
    const [first] = plids;
    if (first === undefined || DateUtils.isToday(this.surfacedTimeMap.get(point))) return;
    if (point === MotdAtux || point === MotdGamesList) RecommendationsTaxonomy.trackMatchOfTheDay(point, first);
    else this.countRepeats(point, plids);
    this.surfacedPlidMap.set(point, plids);
    this.surfacedTimeMap.set(point, TimeUtils.serverDate);
  }

  private countRepeats(point: RecommendationSurfacingPoint, plids: readonly number[]): void {
    const last = this.surfacedPlidMap.get(point) ?? [];
    const repeats = plids.filter(plid => last.includes(plid));
    if (repeats.length > 0) RecommendationsTaxonomy.trackRepeats(point, plids.length, repeats.length, last.length);
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    RecommendationsTrackingUIStore: RecommendationsTrackingUIStore;
  }
}
