/*
 * Holds a made-up season with its progress, VIP side and claims, for the season's stores to read
 * in place of the player's. Once the stored switches are back, init follows isEnabled: the first
 * time it is true the season is built, and the mock's packages are added whenever the economy
 * lacks them. Progress is written into the current challenge record, while claims are left to
 * MockClaims, which works on this store. Switching off only changes the flag, so progress and
 * claims are still there when it is switched on again.
 */
import { action, observable, observableRef } from 'mobx';
import { DependencyContainer, DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { serialisable } from '@/core/model';
import { PersonalChallengeModel } from '@/features/challenges';
import type { PersonalDooberEventChallengeModel } from '../models/PersonalDooberEventChallengeModel';
import { seasonOf } from '../models/seasonOf';
import { MockClaims } from './MockClaims';
import { kMockSeasonId, mockPackages, mockSeason, previousMockSeason } from './mockSeason';

/** For developers: a season on this device alone. While it is on, the season's stores answer from it. */
export class SeasonPassMockStore extends InjectableBase {
  @serialisable() @observable accessor isDebugModeEnabled = false;
  @serialisable() @observable accessor isClaimPointsButtonEnabled = false;
  @serialisable() @observable accessor isAnimateAlertButtonEnabled = false;
  @serialisable() @observable accessor shouldDisableDebugModeIndicators = false;
  /**
   * Not serialisable like the switches above, and resetSeason clears it: a new season starts
   * without VIP.
   */
  @observable accessor isVIP = false;

  /**
   * Observed by reference: putting another record here is what this field reports, so a reset
   * replaces the record.
   */
  @observableRef accessor personalChallengeModel = new PersonalChallengeModel();
  @observableRef accessor previousPersonalChallengeModel = new PersonalChallengeModel();

  /**
   * Has to stand before the three fields that read from it, since fields are set in order.
   * MockClaims gets the store half built and must not read later fields, such as exclusiveRewards,
   * in its constructor.
   */
  private readonly claims = new MockClaims(this);
  /**
   * These three are called on the store, so they cannot rely on "this" being the MockClaims
   * object.
   */
  readonly sortedLevelClaimableByRewardType = this.claims.sortedLevelClaimableByRewardType;
  readonly claimUnlockedReward = this.claims.claimUnlockedReward;
  readonly claimAllUnlockedRewards = this.claims.claimAllUnlockedRewards;

  /** As the experiment would name them. */
  readonly exclusiveRewards = [
    { challenge_id: kMockSeasonId, free: [9, 19, 29], vip: [9, 14, 19, 24, 29, 34, 39] },
  ] as const;

  constructor(
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
  ) {
    super(DomainStoreTypes.SeasonPassMock);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    // Awaited first, so that the reactions below start from the stored switch. The check for
    // packages looks at the first one only, as all of them are added together.
    await this.localStorageService.hydrate(this.name, this);
    // It lasts as long as the app runs, on and off.
    this.follow(
      'init',
      () => this.isEnabled && !this.hasLoadedInitialData,
      isDue => isDue && this.resetSeason(),
    );
    // A new catalogue of the server has none of them.
    this.follow(
      'packages',
      () => this.isEnabled && !this.economyStore.getPackageModel(mockPackages[0]!.package_identifier),
      areMissing => areMissing && mockPackages.forEach(each => this.economyStore.updatePackage(each)),
    );
  }

  /** Never in players' builds, whatever the device has stored. */
  get isEnabled(): boolean {
    // Without a Debug store find's result leads to undefined, and the strict comparison makes that
    // false.
    return this.isDebugModeEnabled && DependencyContainer.find(DomainStoreTypes.Debug)?.supportsDebugMenu === true;
  }

  get hasLoadedInitialData(): boolean {
    // An id of 0 marks the empty record from the field's initialiser; the mock season has 9999.
    return this.personalChallengeModel.id !== 0;
  }
  get currentSeasonPassChallenge(): PersonalDooberEventChallengeModel | null {
    return this.hasLoadedInitialData ? seasonOf(this.personalChallengeModel) : null;
  }

  // Switches

  @action toggleDebugMode(): void {
    this.isDebugModeEnabled = !this.isDebugModeEnabled;
  }
  @action toggleAnimateAlertButton(): void {
    this.isAnimateAlertButtonEnabled = !this.isAnimateAlertButtonEnabled;
  }
  @action toggleDisableDebugModeIndicators(): void {
    this.shouldDisableDebugModeIndicators = !this.shouldDisableDebugModeIndicators;
  }
  @action toggleClaimPointsButton(): void {
    this.isClaimPointsButtonEnabled = !this.isClaimPointsButtonEnabled;
  }
  @action setVIPToken(isVIP: boolean): void {
    this.isVIP = isVIP;
  }

  // The season

  @action resetSeason(): void {
    // As one action, the new records, the VIP side and the claims change together for whoever
    // observes them.
    this.resetPersonalChallengeModel();
    this.setPreviousPersonalChallengeModel();
    this.isVIP = false;
    this.claims.reset();
  }

  @action resetPersonalChallengeModel(): void {
    const season = new PersonalChallengeModel();
    season.update(mockSeason());
    const next = season.levelRewards[1];
    // The target can only be set once the levels are in the record, hence a second update. It
    // replaces the 0 of mockSeason with the 500 points of level 1.
    if (next) season.update({ level: 0, level_target: next.pointsToLevel });
    this.personalChallengeModel = season;
  }

  @action setPreviousPersonalChallengeModel(): void {
    const season = new PersonalChallengeModel();
    // The later spread wins: id, name, dates and level are the previous season's, while the level
    // rewards stay those of mockSeason.
    season.update({ ...mockSeason(), ...previousMockSeason });
    this.previousPersonalChallengeModel = season;
  }

  /** Moves the player to a share of the levels. */
  @action setProgressPercent(percent = 0): void {
    const levels = this.currentSeasonPassChallenge?.levelRewards;
    if (!levels) return;
    // Kept from 1 to the last index: with 40 levels, 1 percent rounds to 0 and becomes 1, and 100
    // percent becomes 39.
    const level = Math.min(Math.max(Math.round((percent / 100) * levels.length), 1), levels.length - 1);
    this.personalChallengeModel.update({ level, level_progress: 0, level_target: levels[level]!.pointsToLevel });
  }

  // Rewards

  get claimedUpToLevelFree(): number | undefined {
    return this.claims.claimedUpToLevelFree;
  }
  get claimedUpToLevelVip(): number | undefined {
    return this.claims.claimedUpToLevelVip;
  }
  get hasClaimedCurrentSeasonInitialFreeReward(): boolean {
    // Level 0 is a real claim, so undefined becomes -1 instead of being tested for truth.
    return (this.claimedUpToLevelFree ?? -1) >= 0;
  }
  get waitingClaimables() {
    return this.claims.waiting;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    SeasonPassMockStore: SeasonPassMockStore;
  }
}
