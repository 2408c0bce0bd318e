import { reaction, when } from 'mobx';
import { DependencyContainer, DomainStoreTypes, follow, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { loadedWithTexts } from '@/core/text/translations';
import { TimeUtils } from '@/core/time/TimeUtils';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import type { TooltipEventProps } from '@/ui/tooltip/TooltipRequest';
import { GuildsLeaderboardTaxonomy } from '../taxonomy/GuildsLeaderboardTaxonomy';

/** Events that open the page's tips. */
export const kRewardsTip = 'ShowGuildsLeaderboardRewardsTip';
export const kTrophiesTip = 'ShowGuildsLeaderboardTrophiesTip';
export const kTipTime = 5 * kSecondInMillis;

/** The board is asked for no more often, however many trophies are won. */
const kPause = 10 * kSecondInMillis;

/** What happens while the player looks at the league. */
export class LeagueVisit {
  private stops: readonly (() => void)[] = [];
  private timer: ReturnType<typeof setTimeout> | undefined;
  private lastFetch = 0;

  constructor(
    private readonly store = DependencyContainer.get(DomainStoreTypes.GuildsLeaderboard),
    private readonly uiStore = DependencyContainer.get(ScreenStoreTypes.GuildsLeaderboard),
    private readonly dialogUIStore = DependencyContainer.get(ScreenStoreTypes.Dialog),
  ) {}

  begin(): void {
    const { store, uiStore } = this;
    this.fetch();
    void uiStore.updateUserDataIfNeeded();
    this.stops = [
      reaction(() => store.hasEarnedTrophySinceLastGuildFetched, this.fetchSoon, { name: 'LeagueVisit.news' }),
      when(() => store.currentGuildLeaderboardUserModel !== undefined, store.trackGuildLeaderboardSession),
      follow(
        'LeagueVisit.introduction',
        () => store.currentGuildLeaderboard !== undefined && !uiStore.shouldShowEOWOnLeaderboardScreen,
        isDue => isDue && void this.introduce(),
      ),
    ];
  }

  end(): void {
    for (const stop of this.stops) stop();
    this.stops = [];
    clearTimeout(this.timer);
    this.timer = undefined;
  }

  private readonly fetch = (): void => {
    this.timer = undefined;
    this.lastFetch = Date.now();
    void this.store.fetchCurrentGuildLeaderboard().then(() => this.fetchSoon(this.hasNews));
  };
  private get hasNews(): boolean {
    return this.store.hasEarnedTrophySinceLastGuildFetched;
  }
  private readonly fetchSoon = (hasNews: boolean): void => {
    if (!hasNews || !this.isOn) return;
    this.timer ??= setTimeout(this.fetch, TimeUtils.restOf(this.lastFetch, kPause));
  };

  private get isOn(): boolean {
    return this.stops.length > 0;
  }

  /** The rules first, and then a tip: each once. */
  private async introduce(): Promise<void> {
    await when(() => !this.dialogUIStore.isShowingDialog);
    if (!this.isOn) return;
    if (this.uiStore.isIntroDue) {
      const { showLeagueIntroduction } = await loadedWithTexts(import('./introduction'));
      if (!this.isOn || !this.uiStore.isIntroDue) return;
      await showLeagueIntroduction();
    }
    const { uiStore } = this;
    if (uiStore.isLeagueTipDue) await this.showTip(kRewardsTip, () => uiStore.markGuildLeaderboardLeagueSeen());
    if (uiStore.isTrophyTipDue) await this.showTip(kTrophiesTip, () => uiStore.markGuildLeaderboardTrophySeen());
    if (uiStore.shouldShowTrophyBoostFTUE) {
      await this.showTip(AppEvents.ShowGuildsBoostPurchasedTooltip, () => uiStore.markTrophyBoostSeen(), {
        tooltipText: loc('guilds_league_tip_boost'),
        onShow: GuildsLeaderboardTaxonomy.trackTrophyBoostFTUEViewed,
      });
    }
  }

  private async showTip(event: string, mark: () => void, more: TooltipEventProps = {}): Promise<void> {
    if (!this.isOn) return;
    const isGone = new Promise<void>(resolve => {
      const request: TooltipEventProps = { ...more, bypassPopupStore: true, onDismiss: () => resolve() };
      DependencyContainer.get(ServiceTypes.EventEmitter).emitWithType(event, request);
    });
    // A refused tip never says that it is gone.
    await promiseWithTimeout(isGone, 2 * kTipTime);
    mark();
  }
}
