/*
 * Holds what the player sees of the club's trophies: card texts and actions, the flying trophies,
 * the boost notice and the mastery rewards. Amounts and progress come from the trophy, leaderboard
 * and guild stores; apart from the current flight, this store keeps only the boost expiry last
 * seen. Most getters compare something reached with something already seen, and a separate call
 * moves the seen mark forward. Callers therefore read a reward or notice first and mark it
 * afterwards, because marking empties it.
 */
import { observable, runInAction } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { serialisable } from '@/core/model';
import type { ContentSurfacingController } from '@/ui/dialog/stack/ContentSurfacingController';
import { BlockerType } from '@/ui/dialog/stack/DialogRequestParams';
import { featurePart } from '@/ui/featurePart';
import { isHubInFront } from '../../leagues/isHubInFront';
import type { ThresholdTrophies } from '../models/awards';
import type { TrophyWalletHudProps } from '../models/TrophyWalletHudProps';
import { showLoaded } from './showLoaded';
import { playBot, playClassicGame, trophySources } from './TrophySources';
import { UnseenTrophies } from './UnseenTrophies';

/**
 * Imported on demand, so the store does not pull the component in when it loads.
 */
const WatchToEarnReward = featurePart('WatchToEarnReward', () => import('../sources/WatchToEarnReward'));

/** What players see of their club's trophies. */
export class GuildsTrophyUIStore extends InjectableBase {
  /** When the boost that the player has seen ends, in seconds. */
  @serialisable() @observable accessor lastSeenBoostExpiry = 0;
  /**
   * The latest flight, kept so that `forgetPlayer` can end it.
   */
  private flight: ContentSurfacingController | undefined;
  private readonly unseenTrophies = new UnseenTrophies(this);

  // What the cards say of each way to earn trophies
  readonly ctaTitle = trophySources.ctaTitle;
  readonly sourceDescription = trophySources.sourceDescription;
  readonly tooltipText = trophySources.tooltipText;
  readonly isCtaDisabled = trophySources.isCtaDisabled;
  readonly onCtaPress = trophySources.onCtaPress;
  readonly getSourceGoalDescription = trophySources.getSourceGoalDescription;
  readonly renderWatchToEarnReward = () => <WatchToEarnReward />;
  readonly handleClassicGameCtaClicked = playClassicGame;
  readonly onSoloChallengeDefeatBotCardPress = playBot;

  constructor(
    private readonly guildsStore = inject(DomainStoreTypes.Guilds),
    private readonly leaderboardStore = inject(DomainStoreTypes.GuildsLeaderboard),
    private readonly trophyStore = inject(DomainStoreTypes.GuildsTrophy),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
  ) {
    super(ScreenStoreTypes.GuildsTrophy);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    // Awaited first, so the saved `lastSeenBoostExpiry` is back before anything is followed.
    await this.localStorageService.hydrate(this.name, this);
    this.follow('unseenTrophies', isHubInFront, this.unseenTrophies.follow);
  }

  override forgetPlayer(): void {
    // A flight still on screen belongs to the player who is leaving, so it must not outlast them.
    this.flight?.forceDismiss();
    this.flight = undefined;
  }

  /** Trophies fly into their counter. Callers that go on afterwards wait for `whenDismissed`, which always settles. */
  readonly showHUD = (props: TrophyWalletHudProps): ContentSurfacingController => {
    const flight = (this.flight = showLoaded(() => import('../flight/TrophyWalletHud'), props, {
      blockerType: BlockerType.None,
      name: 'TrophyWalletHud',
      leavesAds: true,
    }));
    // The player may have left the club before the answer came that brings these.
    if (!this.guildsStore.hasCurrentGuild) flight.forceDismiss();
    // Returned even when it has just been dismissed, so callers can wait on it the same way in
    // both cases.
    return flight;
  };
  /** All that the player has not seen fly. */
  readonly showTrophySummaryOverlay = (): ContentSurfacingController =>
    showLoaded(() => import('../summary/TrophySummaryOverlay'), {});

  // The club's boost

  markBoostSeen(): void {
    // Stores the expiry and not a flag, so a boost that is extended later counts as unseen again.
    runInAction(() => (this.lastSeenBoostExpiry = this.trophyStore.trophyBoostExpiration));
  }
  debugUnmarkBoostSeen(): void {
    runInAction(() => (this.lastSeenBoostExpiry = 0));
  }
  get shouldShowBoostNotification(): boolean {
    const { isTrophyBoostActive, isTrophyBoostChatOnCooldown, trophyBoostExpiration } = this.trophyStore;
    // Seen at 1000 and then extended to 4600, the expiries differ and the notice returns. Once the
    // boost is inactive there is no notice, whatever was seen.
    return this.lastSeenBoostExpiry !== trophyBoostExpiration && isTrophyBoostActive && isTrophyBoostChatOnCooldown;
  }
  get boostLeaderboardTabBadgeCount(): number {
    // True becomes 1 and false 0, so the badge never counts higher than one.
    return Number(this.shouldShowBoostNotification);
  }
  get shouldShowTrophyBoostWidget(): boolean {
    const { isTrophyBoostEnabled, trophyBoostPackageModels: packages } = this.trophyStore;
    // A package without a coin cost counts as 0, so the widget needs at least one that is sold for
    // coins.
    return isTrophyBoostEnabled && packages.some(({ coin_cost: cost = 0 }) => cost > 0);
  }

  /** Trophies that the player has not seen fly. */
  get unacknowledgedTrophyCount(): number {
    const { currentMemberGuildLeaderboardScore: own, currentMemberLastSeenGuildLeaderboardScore: seen } =
      this.leaderboardStore;
    // With a score of 120 and 100 last seen, 20 are left to show. While the seen score is unknown
    // the answer is 0, so that a whole score is not taken for new trophies.
    return this.guildsStore.hasCurrentGuild && seen !== undefined ? own - seen : 0;
  }

  // Stars of the solo series

  get userCanCollectTrophiesOnSoloChallengeLadder(): boolean {
    return this.trophyStore.canEarnTrophies;
  }
  get hasUserProgressedOnSoloChallengeLadder(): boolean {
    return this.soloChallengeMasteryTrophyReward.length > 0;
  }
  get shouldShowSoloChallengeMasteryTrophyMoment(): boolean {
    return this.userCanCollectTrophiesOnSoloChallengeLadder && this.hasUserProgressedOnSoloChallengeLadder;
  }
  /** Thresholds that the player has reached since the last moment. */
  get soloChallengeMasteryTrophyReward(): readonly ThresholdTrophies[] {
    const { soloChallengeMasteryThresholds: all, soloChallengeMasteryTrophyProgressIndex: index } = this.trophyStore;
    const next = this.nextThresholdIndex;
    // For thresholds 10, 20 and 30, index 0 and 25 stars, the next threshold is at 2 and the slice
    // gives 10 and 20. A next of -1 means that all are reached, so the slice runs to the end. A
    // negative index means finished or unknown and gives nothing.
    return index < 0 ? [] : all.slice(index, next < 0 ? all.length : next);
  }
  /**
   * Call it after the reward has been read: it moves the index up to the next threshold, which
   * leaves the reward empty until more stars come.
   */
  readonly updateSoloChallengeMasteryTrophyProgress = (): void =>
    this.trophyStore.setSoloChallengeMasteryTrophyProgressIndex(this.nextThresholdIndex);

  private get nextThresholdIndex(): number {
    const { aggregatedMasteryProgress: stars, soloChallengeMasteryThresholds: all } = this.trophyStore;
    // Strictly greater, so a threshold counts as reached when the stars equal it. -1 when none is
    // left above them.
    return all.findIndex(({ threshold }) => threshold > stars);
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    GuildsTrophyUIStore: GuildsTrophyUIStore;
  }
}
