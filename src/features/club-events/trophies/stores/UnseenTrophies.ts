import { when } from 'mobx';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { areDevicesKnown } from '@/core/remote-storage/areDevicesKnown';
import { isTurnOfDevice } from '@/core/remote-storage/DeviceTurns';
import { TimeUtils } from '@/core/time/TimeUtils';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import { isHubInFront } from '../../leagues/isHubInFront';

/** In milliseconds. */
const kCalm = 500;

interface Summary {
  readonly unacknowledgedTrophyCount: number;
  readonly showTrophySummaryOverlay: () => { readonly whenDismissed: Promise<void> };
}

/** Sums up what the player has not seen fly, once with each visit of the club. What comes during a visit waits for the next. */
export class UnseenTrophies {
  private visit = 0;

  constructor(private readonly store: Summary) {}

  readonly follow = (isInFront: boolean): void => {
    this.visit += 1;
    if (isInFront) void this.look(this.visit);
  };

  private async look(visit: number): Promise<void> {
    const isSamePlayer = samePlayer();
    const isOn = () => visit === this.visit && isSamePlayer() && isHubInFront();
    const { currentGuild } = DependencyContainer.get(DomainStoreTypes.Guilds);
    const leagues = DependencyContainer.get(DomainStoreTypes.GuildsLeaderboard);
    if (!currentGuild || !leagues.isEnabled) return;
    await Promise.all([leagues.fetchGuildMemberLeaderboard(currentGuild), leagues.fetchCurrentGuildLeaderboard()]);
    // Whatever the club itself has to say comes first.
    const isReady = () => {
      // Until the league's board is there, nobody knows of last week's results.
      const isKnown =
        areDevicesKnown() &&
        leagues.currentGuildLeaderboard !== undefined &&
        leagues.currentMemberLastSeenGuildLeaderboardScore !== undefined;
      const isFree = !DependencyContainer.get(ScreenStoreTypes.Dialog).isShowingDialog;
      return isKnown && isFree && DependencyContainer.get(ScreenStoreTypes.GuildsLeaderboard).isHubQuiet;
    };
    // One dialog may follow another.
    const whenCalm = async () => {
      do {
        await when(() => !isOn() || isReady());
        await TimeUtils.sleep(kCalm);
      } while (isOn() && !isReady());
    };
    const isDue = () => isOn() && this.store.unacknowledgedTrophyCount > 0;
    await whenCalm();
    // Another open device may have told of as many.
    if (!isDue() || !(await isTurnOfDevice(`GuildsTrophySummary_${leagues.currentMemberGuildLeaderboardScore}`)))
      return;
    // That takes seconds on a slow line: the player may have opened something.
    await whenCalm();
    if (!isDue()) return;
    DependencyContainer.get(ScreenStoreTypes.Popup).queueDynamicPopup({
      group: PopupGroup.Owed,
      uniqueKey: 'GuildsTrophySummary',
      show: async () => {
        if (isDue()) await this.store.showTrophySummaryOverlay().whenDismissed;
      },
      endsWithShow: true,
    });
  }
}
