import type { CountRecord } from '@/core/analytics/CountRecord';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import type { WatchToEarnAdLoadingState } from './videoStates';
import { kWatchToEarnSurfacingPointTaxonomy, type WatchToEarnSurfacingPoint } from './WatchToEarnSurfacingPoint';

export interface RewardLadder {
  /** Coins for the next film. */
  readonly currentReward: number;
  /** Films that were paid for today. */
  readonly dailyClaimCount: number;
  /** Coins for the film after the next. */
  readonly nextReward: number;
  /** The coins rise no further. */
  readonly onLimit: boolean;
}

const count = (kingdom: string, record: Omit<CountRecord, 'counter' | 'kingdom'> = {}): void =>
  DependencyContainer.get(DomainStoreTypes.Analytics).count({ counter: 'watch_to_earn', kingdom, ...record });

const at = (point: WatchToEarnSurfacingPoint) => ({ phylum: kWatchToEarnSurfacingPointTaxonomy[point] });
const yesOrNo = (isSo: boolean) => (isSo ? 'yes' : 'no');

/** What becomes of the films that players are offered. */
export class WatchToEarnTaxonomy {
  static trackWatchToEarnInitialization = (isReady: boolean) => count('initialization', { class: yesOrNo(isReady) });

  // The next film
  static trackWatchToEarnAdAvailable = (isAvailable: boolean, state: WatchToEarnAdLoadingState) =>
    count('ad_available', { class: yesOrNo(isAvailable), family: state });
  static trackWatchToEarnPrecacheSucceeded = () => count('precache', { class: Taxonomy.success });
  static trackWatchToEarnPrecacheFailedByCCPA = () => countFailedLoad('ccpa');
  static trackWatchToEarnLoadAdNoBridge = () => countFailedLoad('no_bridge');
  static trackWatchToEarnLoadAdTavoNotReady = () => countFailedLoad('not_ready');
  static trackWatchToEarnLoadAdTimeoutAnotherAd = () => countFailedLoad('timeout_another_ad');
  static trackWatchToEarnLoadAdTimeout = () => countFailedLoad('timeout');

  // The film on screen
  static trackWatchToEarnSurfaced = (point: WatchToEarnSurfacingPoint) => count('surfaced', at(point));
  static trackWatchToEarnAdRequested = (point: WatchToEarnSurfacingPoint, isShown: boolean) =>
    count('ad_requested', { ...at(point), class: yesOrNo(isShown) });
  static trackWatchToEarnAdLaunched = (point: WatchToEarnSurfacingPoint) => count('ad_launched', at(point));
  static trackWatchToEarnAdFailedToLaunch = (point: WatchToEarnSurfacingPoint) => count('ad_failed', at(point));
  static trackWatchToEarnAdFinished = (point: WatchToEarnSurfacingPoint) => count('ad_finished', at(point));
  static trackWatchToEarnAdClosed = (point: WatchToEarnSurfacingPoint, isEarned: boolean) =>
    count('ad_closed', { ...at(point), class: yesOrNo(isEarned) });

  // What was refused
  static trackWatchToEarnShowAdWhileInProgress = () => count('refused', { class: 'in_progress' });
  static trackWatchToEarnShowNoSurfacingPoint = (point: WatchToEarnSurfacingPoint) =>
    count('refused', { ...at(point), class: 'no_surfacing_point' });
  static trackWatchToEarnSoloChallengeFailedToShowButton = (reason: string) =>
    count('solo_challenge_button', { class: reason });

  // The coins that rise from film to film
  static trackVaryingRewardWatch = ({ currentReward, dailyClaimCount, nextReward, onLimit }: RewardLadder) =>
    count('varying_reward', {
      phylum: 'watch',
      class: String(dailyClaimCount),
      family: String(nextReward),
      genus: yesOrNo(onLimit),
      value: currentReward,
    });
  static trackVaryingRewardNext = ({ currentReward, dailyClaimCount }: RewardLadder) =>
    count('varying_reward', { phylum: 'next', class: String(dailyClaimCount), value: currentReward });
  static trackVaryingRewardClose = ({ dailyClaimCount }: RewardLadder) =>
    count('varying_reward', { phylum: Taxonomy.close, class: String(dailyClaimCount) });

  // For the features that offer films
  static trackWatchToEarnGrantResult = (point: WatchToEarnSurfacingPoint, isGranted: boolean, watchedAt: number) =>
    count('grant', { ...at(point), class: yesOrNo(isGranted), value: watchedAt });
  static trackWatchToEarnInteraction = (point: WatchToEarnSurfacingPoint, kind: string, family: string) =>
    count('interaction', { ...at(point), class: kind, family });
}

const countFailedLoad = (reason: string) => count('precache', { class: Taxonomy.fail, family: reason });
