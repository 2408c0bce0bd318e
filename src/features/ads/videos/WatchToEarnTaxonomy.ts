import { count } from '@/core/analytics/count';
import type { CountRecord } from '@/core/analytics/CountRecord';
import { Taxonomy } from '@/core/analytics/Taxonomy';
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

const countFilm = (kingdom: string, record: Omit<CountRecord, 'counter' | 'kingdom'> = {}): void =>
  count({ counter: 'watch_to_earn', kingdom, ...record });

const at = (point: WatchToEarnSurfacingPoint) => ({ phylum: kWatchToEarnSurfacingPointTaxonomy[point] });
const yesOrNo = (isSo: boolean) => (isSo ? 'yes' : 'no');

/** What becomes of the films that players are offered. */
export class WatchToEarnTaxonomy {
  static trackWatchToEarnInitialization = (isReady: boolean) =>
    countFilm('initialization', { class: yesOrNo(isReady) });

  // The next film
  static trackWatchToEarnAdAvailable = (isAvailable: boolean, state: WatchToEarnAdLoadingState) =>
    countFilm('ad_available', { class: yesOrNo(isAvailable), family: state });
  static trackWatchToEarnPrecacheSucceeded = () => countFilm('precache', { class: Taxonomy.success });
  static trackWatchToEarnPrecacheFailedByCCPA = () => countFailedLoad('ccpa');
  static trackWatchToEarnLoadAdNoBridge = () => countFailedLoad('no_bridge');
  static trackWatchToEarnLoadAdTavoNotReady = () => countFailedLoad('not_ready');
  static trackWatchToEarnLoadAdTimeoutAnotherAd = () => countFailedLoad('timeout_another_ad');
  static trackWatchToEarnLoadAdTimeout = () => countFailedLoad('timeout');

  // The film on screen
  static trackWatchToEarnSurfaced = (point: WatchToEarnSurfacingPoint) => countFilm('surfaced', at(point));
  static trackWatchToEarnAdRequested = (point: WatchToEarnSurfacingPoint, isShown: boolean) =>
    countFilm('ad_requested', { ...at(point), class: yesOrNo(isShown) });
  static trackWatchToEarnAdLaunched = (point: WatchToEarnSurfacingPoint) => countFilm('ad_launched', at(point));
  static trackWatchToEarnAdFailedToLaunch = (point: WatchToEarnSurfacingPoint) => countFilm('ad_failed', at(point));
  static trackWatchToEarnAdFinished = (point: WatchToEarnSurfacingPoint) => countFilm('ad_finished', at(point));
  static trackWatchToEarnAdClosed = (point: WatchToEarnSurfacingPoint, isEarned: boolean) =>
    countFilm('ad_closed', { ...at(point), class: yesOrNo(isEarned) });

  // What was refused
  static trackWatchToEarnShowAdWhileInProgress = () => countFilm('refused', { class: 'in_progress' });
  static trackWatchToEarnShowNoSurfacingPoint = (point: WatchToEarnSurfacingPoint) =>
    countFilm('refused', { ...at(point), class: 'no_surfacing_point' });
  static trackWatchToEarnSoloChallengeFailedToShowButton = (reason: string) =>
    countFilm('solo_challenge_button', { class: reason });

  // The coins that rise from film to film
  static trackVaryingRewardWatch = ({ currentReward, dailyClaimCount, nextReward, onLimit }: RewardLadder) =>
    countFilm('varying_reward', {
      phylum: 'watch',
      class: String(dailyClaimCount),
      family: String(nextReward),
      genus: yesOrNo(onLimit),
      value: currentReward,
    });
  static trackVaryingRewardNext = ({ currentReward, dailyClaimCount }: RewardLadder) =>
    countFilm('varying_reward', { phylum: 'next', class: String(dailyClaimCount), value: currentReward });
  static trackVaryingRewardClose = ({ dailyClaimCount }: RewardLadder) =>
    countFilm('varying_reward', { phylum: Taxonomy.close, class: String(dailyClaimCount) });

  // For the features that offer films
  static trackWatchToEarnGrantResult = (point: WatchToEarnSurfacingPoint, isGranted: boolean, watchedAt: number) =>
    countFilm('grant', { ...at(point), class: yesOrNo(isGranted), value: watchedAt });
  static trackWatchToEarnInteraction = (point: WatchToEarnSurfacingPoint, kind: string, family: string) =>
    countFilm('interaction', { ...at(point), class: kind, family });
}

const countFailedLoad = (reason: string) => countFilm('precache', { class: Taxonomy.fail, family: reason });
