import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { insist } from '@/core/life-cycle/insist';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { isObject } from '@/core/utils/isObject';
import type { GuildModel } from '@/features/clubs';
import { HttpStatusCodes } from '@/net/request/HttpStatusCodes';
import { RequestFailure } from '@/net/request/RequestFailure';
import type { ClubBoards } from './ClubBoards';

interface RolloverRules {
  readonly clubs: ClubBoards;
  readonly members: ClubBoards;
  /** The week of the player's club is over. */
  readonly isDue: () => boolean;
}

const isDone = (error: unknown) => error instanceof RequestFailure && error.status === HttpStatusCodes.NotModified304;

/** Begins the new week for the player's club. Whichever member comes first does it for all. */
export class Rollover {
  private runs = 0;
  private attempt: Promise<void> | undefined;
  /** The week that the server has closed. Its boards may take longer. */
  private closedWeek = '';

  constructor(
    private readonly rules: RolloverRules,
    private readonly guildsStore = inject(DomainStoreTypes.Guilds),
    private readonly guildsService = inject(ServiceTypes.Guilds),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  forgetPlayer(): void {
    this.runs = 0;
    this.attempt = undefined;
    this.closedWeek = '';
  }

  /** Tries until the board of the new week is there. Another call takes over from this one. Never fails. */
  readonly perform = (): Promise<void> => {
    const isSamePlayer = samePlayer();
    const run = ++this.runs;
    const attempt = async () => {
      await this.tryOnce();
      // It may have begun before the week was over for the server.
      if (isSamePlayer() && this.rules.isDue()) throw new Error('The new week has not begun yet');
    };
    return insist(attempt, {
      isWanted: () => run === this.runs && this.rules.isDue(),
      onFailure: error => this.loggingService.info('GuildsLeaderboardStore performRolloverAndUpdateGuild', error),
    });
  };

  /** Calls during an attempt wait for that one. */
  private tryOnce(): Promise<void> {
    const attempt = (this.attempt ??= this.rollOver().finally(() => {
      if (this.attempt === attempt) this.attempt = undefined;
    }));
    return attempt;
  }

  private async rollOver(): Promise<void> {
    const { currentGuild } = this.guildsStore;
    if (!currentGuild) return;
    const week = `${currentGuild.guildId} ${this.rules.clubs.own?.start_time}`;
    if (this.closedWeek !== week) {
      const isSamePlayer = samePlayer();
      const isClosed = await this.closeWeek(currentGuild);
      if (!isSamePlayer()) return;
      if (isClosed) this.closedWeek = week;
    }
    await this.rules.clubs.read(currentGuild, true);
    if (this.rules.isDue()) throw new Error('The new week has no board yet');
    await this.rules.members.fetch(currentGuild, true);
  }

  /** Answers whether the server has closed it for this device. */
  private async closeWeek(guild: GuildModel): Promise<boolean> {
    try {
      const meta = await this.guildsService.performRollover();
      // The player has signed out meanwhile.
      if (!meta) return false;
      if (!isObject(meta.guildLeaderboard)) throw new Error(`invalid response ${JSON.stringify(meta)}`);
      guild.updateFromGuildMeta(meta);
      return true;
    } catch (error) {
      if (!isDone(error)) throw error;
      // Another member was faster: the club's record knows how the week has ended. Or this device's clock is ahead of the
      // server's, and the week still runs there: then it is asked again.
      await this.guildsStore.fetchGuildFull(guild.guildId);
      return false;
    }
  }
}
