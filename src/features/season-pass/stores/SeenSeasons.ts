import { action, computed } from 'mobx';
import { DomainStoreTypes, inject } from '@/core/container';
import { areDevicesKnown } from '@/core/remote-storage/areDevicesKnown';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { PersonalDooberEventChallengeModel } from '../models/PersonalDooberEventChallengeModel';
import { seasonOf } from '../models/seasonOf';

type Season = PersonalDooberEventChallengeModel | null;

interface Marks {
  readonly currentSeasonPassChallenge: Season;
  lastSeasonStartedId: number | undefined;
  lastSeasonTimestamp: number;
  vipPurchasedAtEarliestFreeClaimableLevel: number | undefined;
}

/** The seasons whose start, and those whose end, the player has seen. */
export class SeenSeasons {
  constructor(
    private readonly marks: Marks,
    private readonly challengesStore = inject(DomainStoreTypes.Challenges),
    private readonly seasonPassMockStore = inject(DomainStoreTypes.SeasonPassMock),
  ) {}

  /** The player has not seen its start. */
  get isCurrentSeasonNew(): boolean {
    if (this.seasonPassMockStore.isEnabled) return false;
    const id = this.marks.currentSeasonPassChallenge?.id;
    return id !== undefined && id !== this.marks.lastSeasonStartedId && areDevicesKnown();
  }

  readonly markSeasonStarted = action((season: Season): void => {
    if (!season || season.id === this.marks.lastSeasonStartedId) return;
    this.markLastSeason(season.id);
    // That level belonged to the season before.
    this.marks.vipPurchasedAtEarliestFreeClaimableLevel = undefined;
  });

  readonly markSeasonEnded = action((season: Season): void => {
    if (season?.id === this.marks.lastSeasonStartedId) this.markLastSeason(undefined);
  });

  private markLastSeason(id: number | undefined): void {
    // All devices of the player would hear of it.
    if (this.seasonPassMockStore.isEnabled) return;
    this.marks.lastSeasonStartedId = id;
    this.marks.lastSeasonTimestamp = TimeUtils.serverTime;
  }

  get hasUnendedLastSeason(): boolean {
    const { currentSeasonPassChallenge, lastSeasonStartedId } = this.marks;
    return lastSeasonStartedId !== undefined && lastSeasonStartedId !== currentSeasonPassChallenge?.id;
  }

  /** The season before, until the player has seen its end. */
  @computed get lastSeasonPassChallenge(): Season {
    if (this.seasonPassMockStore.isEnabled) return seasonOf(this.seasonPassMockStore.previousPersonalChallengeModel);
    return this.hasUnendedLastSeason
      ? seasonOf(this.challengesStore.getChallengeById(this.marks.lastSeasonStartedId!))
      : null;
  }
}
