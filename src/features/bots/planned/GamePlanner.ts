import { runInAction, when } from 'mobx';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { comesTrue } from '@/core/utils/comesTrue';
import type { BasePracticePartnersForcedAutostartStore } from './BasePracticePartnersForcedAutostartStore';
import { newContentIdentifier, withExtraDelays } from './ScheduledForcedAutostartGame';

/** A bot is left out when its name has not come by then. */
const kNamePatience = 10 * kSecondInMillis;

/** Plans a series of games, each with another bot as long as there are some. */
export class GamePlanner {
  constructor(
    private readonly store: BasePracticePartnersForcedAutostartStore,
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  async scheduleForcedAutostartGames(): Promise<void> {
    const { store } = this;
    const { bots } = store.basePracticePartnersStore;
    const isWanted = store.wish();
    const isSamePlayer = samePlayer();
    runInAction(() => (store.isSchedulingGames = true));
    await when(() => !store.isForcedAutostartEnabled || bots.availableUnblockedBotIds.length > 0);
    let freeBotIds = bots.botIdsWithoutActiveGames;
    for (const seconds of withExtraDelays(store.forcedAutostartSecondsArray, store.forcedAutostartExtraAutostarts)) {
      if (!isWanted()) break;
      const botId = bots.getValidBotOpponentId(freeBotIds);
      const isPlanned = await this.planGame(botId, seconds, isWanted);
      if (isPlanned) freeBotIds = freeBotIds.filter(id => id !== botId);
    }
    if (!isSamePlayer()) return;
    runInAction(() => {
      store.hasScheduledAutostartGames = store.hasScheduledAutostartGamesOnDevice;
      store.isSchedulingGames = false;
    });
  }

  private async planGame(botId: number, seconds: number, isWanted: () => boolean): Promise<boolean> {
    const moment = TimeUtils.serverTime + seconds * kSecondInMillis;
    const skip = (reason: string): false => {
      const message = `Unable to schedule this game for bot: ${botId} because ${reason}`;
      this.loggingService.error(`${this.store.logTag} scheduleForcedAutostartGames`, message);
      return false;
    };
    const bot = this.userStore.getUser(botId);
    if (!bot) return skip('user is not available');
    if (!(seconds > 0)) return skip(`scheduledSeconds has invalid value of ${seconds}`);
    const hasName = () => bot.displayName.trim() !== '';
    if (!(await comesTrue(hasName, kNamePatience))) return skip('timeout elapsed while waiting for displayName');
    if (isWanted()) this.scheduleForcedAutostartGame(botId, bot.displayName, seconds, moment);
    return true;
  }

  private scheduleForcedAutostartGame(botId: number, displayName: string, seconds: number, moment: number): void {
    const { store } = this;
    const contentIdentifier = newContentIdentifier(seconds);
    const game = { botId, contentIdentifier, scheduledSeconds: seconds, scheduledTimestamp: moment };
    store.notifications.announce(game, displayName);
    runInAction(() => (store.scheduledForcedAutostartGames = [...store.scheduledForcedAutostartGames, game]));
    store.track(game, Taxonomy.scheduled);
  }
}
