import { computed, observable, runInAction, when } from 'mobx';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { isTurnOfDevice } from '@/core/remote-storage/DeviceTurns';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { loadedWithTexts } from '@/core/text/translations';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import type { LeaderboardReward } from '@/features/leaderboards';
import { HttpStatusCodes } from '@/net/request/HttpStatusCodes';
import { isRefusal } from '@/net/request/isRefusal';
import type { RequestFailure } from '@/net/request/RequestFailure';
import { hasGoneOn } from '@/ui/loading/hasLeft';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import { LostBox } from '../../LostBox';
import { isHubInFront } from '../isHubInFront';
import { tierBadgeEntryVideoSource } from '../leagueLooks';
import type { GuildRolloverEvaluationSummary } from '../models/WeekSummary';
import { findPaidReward } from './findPaidReward';

/** What a claim brings. A box comes with its picture. */
export type ClubReward = LeaderboardReward & { readonly package_thumbnail?: string };

interface Claim {
  /** Identifies the week. */
  readonly key: string | undefined;
  readonly reward: Promise<ClubReward | undefined>;
}

export interface PaidReward {
  readonly key: string;
  readonly reward: ClubReward;
}

/** What the flow asks of the store that it is a part of. */
interface ResultMarks {
  readonly previousLeaderboardKey: string | undefined;
  readonly lastEvaluationSummary: GuildRolloverEvaluationSummary | undefined;
  readonly hasUnseenResults: boolean;
  readonly areResultsDue: boolean;
  readonly markResultsSeen: () => Promise<void>;
  /** What the server has paid last: the app may end before the player has seen it. */
  paidReward: PaidReward | undefined;
}

/** How long the dialog waits for the film of a badge. */
const kFilmTime = 3 * kSecondInMillis;
const kTag = 'GuildsLeaderboardUIStore';

const store = () => DependencyContainer.get(DomainStoreTypes.GuildsLeaderboard);
const club = () => DependencyContainer.get(DomainStoreTypes.Guilds).currentGuild;
const log = (what: string, error: unknown) =>
  DependencyContainer.get(ServiceTypes.Logging).info(`${kTag} ${what}`, error);
/** They load while something else keeps the player waiting. */
const loadDialogs = () => loadedWithTexts(import('./resultDialogs'));

export const hasRewardsIn = ({ coin_products = [], package_products = [] }: ClubReward): boolean =>
  coin_products.length + package_products.length > 0;

/** Tells members how the last week has ended for their club, and pays them. */
export class WeekResults {
  @observable accessor isShowing = false;
  @observable private accessor isQueued = false;
  /** Set when the results were closed before their end, or another device has the turn: the next visit brings them. */
  @observable private accessor hasStopped = false;
  /** What the player is paid, and has not seen yet: it is asked for once, however often they come and go. */
  private claimed: Claim | undefined;

  constructor(private readonly marks: ResultMarks) {}

  forgetPlayer(): void {
    this.claimed = undefined;
    runInAction(() => (this.isShowing = this.isQueued = this.hasStopped = false));
  }

  endVisit(): void {
    runInAction(() => (this.hasStopped = false));
  }

  @computed get isFree(): boolean {
    return !this.isShowing && !this.isQueued && !this.hasStopped;
  }

  /** All of it is one popup, so that no other comes between its dialogs. */
  readonly queue = (key: string | undefined | false): void => {
    if (!key) return;
    const isSamePlayer = samePlayer();
    runInAction(() => (this.isQueued = true));
    const show = async () => {
      if (!isSamePlayer()) return;
      runInAction(() => (this.isQueued = false));
      if (this.marks.areResultsDue) await this.run();
    };
    DependencyContainer.get(ScreenStoreTypes.Popup).queueDynamicPopup({
      group: PopupGroup.Owed,
      uniqueKey: `GuildsLeaderboardResults_${key}`,
      show,
      endsWithShow: true,
    });
  };

  /** Never fails. Developers see it with made-up rewards, and with the summary that they choose. */
  readonly run = async (isDebug = false, debugSummary?: GuildRolloverEvaluationSummary): Promise<void> => {
    if (this.isShowing) return;
    const isSamePlayer = samePlayer();
    runInAction(() => (this.isShowing = true));
    let isOver = false;
    try {
      isOver = await this.show(isDebug, debugSummary);
      if (isOver && !isDebug && isSamePlayer()) await this.marks.markResultsSeen();
    } catch (error) {
      log('handleRewardFlow had error: ', error);
    } finally {
      // A player who has left begins another visit.
      const hasStopped = !isOver && isHubInFront();
      if (isSamePlayer()) runInAction(() => ([this.isShowing, this.hasStopped] = [false, hasStopped]));
    }
  };

  /** Another open device may be telling the player, who may also have left by now. */
  private async hasTurn(): Promise<boolean> {
    const isSamePlayer = samePlayer();
    const isOurs = await isTurnOfDevice(`GuildsLeaderboardResults_${this.marks.previousLeaderboardKey}`);
    return isOurs && isSamePlayer() && isHubInFront();
  }

  /** Answers whether the player has seen how the week has ended. */
  private async show(isDebug: boolean, debugSummary?: GuildRolloverEvaluationSummary): Promise<boolean> {
    if (!isDebug && !(await this.hasTurn())) return false;
    const isSamePlayer = samePlayer();
    const guild = club();
    const dialogs = await loadDialogs();
    const loading = dialogs.showLoading();
    const isHere = () => isSamePlayer() && !hasGoneOn(loading) && (isDebug || isHubInFront()) && guild === club();
    const leaving = new AbortController();
    try {
      const found = await Promise.race([
        Promise.all([this.claim(isDebug), this.findFilm(), dialogs.load()]),
        // Nobody waits for the answer any more.
        when(() => !isHere(), { signal: leaving.signal }),
      ]);
      const isWanted = isHere();
      await loading.dismiss();
      if (!isWanted || !found) return false;
      if (!isDebug && !this.marks.hasUnseenResults) return true;
      const [reward, film] = found;
      if (!reward) {
        await dialogs.showFailure();
        return false;
      }
      const summary = debugSummary ?? this.marks.lastEvaluationSummary;
      if (!(await this.showResultsDialog(reward, film, summary))) return false;
      await this.showRewardsDialogs(reward, summary, isDebug);
      return true;
    } finally {
      leaving.abort();
      void loading.dismiss();
    }
  }

  /** Nothing where the server has refused, or has not answered. */
  private async claim(isDebug: boolean): Promise<ClubReward | undefined> {
    if (isDebug) return store().claimRewards(true);
    const { paidReward, previousLeaderboardKey: key } = this.marks;
    if (paidReward && paidReward.key === key) return paidReward.reward;
    if (!this.claimed || this.claimed.key !== key) this.claimed = { key, reward: this.askAndKeep(key) };
    const { claimed } = this;
    const reward = await claimed.reward;
    // The next visit asks again.
    if (!reward && this.claimed === claimed) this.claimed = undefined;
    return reward;
  }

  private async askAndKeep(key: string | undefined): Promise<ClubReward | undefined> {
    const isSamePlayer = samePlayer();
    const reward = await this.askForReward();
    if (key && reward && isSamePlayer()) runInAction(() => (this.marks.paidReward = { key, reward }));
    return reward;
  }

  /** Asks twice: the first answer may get lost, and then the second says that the reward has been paid. */
  private async askForReward(): Promise<ClubReward | undefined> {
    const isSamePlayer = samePlayer();
    const lostBox = new LostBox();
    for (const _attempt of [1, 2]) {
      try {
        return await store().claimRewards();
      } catch (error) {
        log('handleEOWFlow claimRewards returned error: ', error);
        if (!isSamePlayer()) return undefined;
        if ((error as RequestFailure).status === HttpStatusCodes.PreconditionFailed412) return this.findPaid(lostBox);
        if (isRefusal(error)) return undefined;
      }
    }
    return undefined;
  }

  private async findPaid(lostBox: LostBox): Promise<ClubReward> {
    DependencyContainer.get(DomainStoreTypes.Economy).refreshInventory();
    // Another device may have asked, and shown all this, too.
    await DependencyContainer.find(DomainStoreTypes.RemoteStorage)?.syncBlob();
    return findPaidReward(lostBox).catch(() => ({}));
  }

  private async findFilm(): Promise<string | undefined> {
    const film = tierBadgeEntryVideoSource(club()?.tier);
    if (!film) return undefined;
    const file = DependencyContainer.get(ServiceTypes.ImageCache).getUriForUrl(film.uri);
    return (await promiseWithTimeout(file, kFilmTime)) ?? undefined;
  }

  /** Answers whether the player has gone on with its button. */
  readonly showResultsDialog = async (
    reward: ClubReward,
    film: string | undefined,
    summary: GuildRolloverEvaluationSummary | undefined,
  ): Promise<boolean> => (await loadDialogs()).showResults({ reward, film, summary });

  /** Goods first, then the box. */
  readonly showRewardsDialogs = async (
    reward: ClubReward,
    summary: GuildRolloverEvaluationSummary | undefined,
    isDebug: boolean,
  ): Promise<void> => {
    const { showRewards } = await loadDialogs();
    await showRewards(reward, summary, isDebug);
  };
}
