import { observable, observableRef, runInAction } from 'mobx';
import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { insist } from '@/core/life-cycle/insist';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import type { GuildModel } from '@/features/clubs';
import { errorCodeOf, kNoLeaderboard, type LeaderboardAnswer, LeaderboardModel } from '@/features/leaderboards';

interface BoardRules {
  /** For the log. */
  readonly method: string;
  readonly whenInitialized: Promise<void>;
  /** Empty for a club without a board. */
  readonly nameOf: (guild: GuildModel) => string;
  /** Answers nothing where the last answer is fresh enough. */
  readonly ask: (
    leaderboardName: string,
    guild: GuildModel,
    isForced: boolean,
  ) => Promise<LeaderboardAnswer | undefined>;
  /** The id under which an answer without a board holds its error. */
  readonly errorIdOf: (guild: GuildModel) => number | string;
  /** Its rows are clubs: a board may be that of several. */
  readonly listsClubs: boolean;
}

/** Boards of one kind: that of the player's own club, and those of others. */
export class ClubBoards {
  @observableRef accessor own: LeaderboardModel | undefined;
  /** The server has no board for the player's club. */
  @observable accessor isMissing = false;
  /** The last question about it has found no answer. */
  @observable accessor hasFailed = false;
  readonly others = observable.map<string, LeaderboardModel>([], { deep: false });

  /** Somebody has won trophies, and how much of that the board knows. */
  @observable private accessor news = 0;
  @observable private accessor countedNews = 0;
  /** Questions and changes are counted together: an answer is as old as its question. */
  private moment = 0;
  private changedAt = 0;
  private takenAt = 0;

  constructor(
    private readonly rules: BoardRules,
    private readonly guildsStore = inject(DomainStoreTypes.Guilds),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  /** The player's club is another one, or none. What is on its way for the old one becomes another club's. */
  clearOwn(): void {
    runInAction(() => {
      this.own = undefined;
      this.isMissing = this.hasFailed = false;
      this.news = this.countedNews = 0;
    });
  }

  forgetPlayer(): void {
    this.clearOwn();
    runInAction(() => this.others.clear());
    this.moment = this.changedAt = this.takenAt = 0;
  }

  get hasNews(): boolean {
    return this.news > this.countedNews;
  }
  noteNews(): void {
    runInAction(() => (this.news += 1));
  }
  /** The app has changed the board itself: what was asked before knows nothing of it. */
  noteChange(): void {
    this.changedAt = ++this.moment;
  }

  readonly find = (guild: GuildModel): LeaderboardModel | undefined => {
    const isOnOwn = this.rules.listsClubs && this.own?.isInLeaderboard(guild.guildIdNumber);
    return this.isOwn(guild) || isOnOwn ? this.own : this.others.get(guild.guildId);
  };

  /** Never fails. */
  readonly fetch = async (guild: GuildModel, force = false): Promise<LeaderboardModel | undefined> => {
    try {
      return await this.read(guild, force);
    } catch (error) {
      this.noteFailure(guild, error);
      return undefined;
    }
  };

  /** Asks for the board of the player's own club until the server has said what there is. Never fails. */
  readonly findOwn = async (): Promise<void> => {
    const { currentGuild } = this.guildsStore;
    if (!currentGuild) return;
    await insist(() => this.read(currentGuild, true), {
      isWanted: () => this.isOwn(currentGuild) && !this.own && !this.isMissing,
      onFailure: error => this.noteFailure(currentGuild, error),
    });
  };

  /** Fails where the server has not answered, or has refused. */
  async read(guild: GuildModel, force: boolean): Promise<LeaderboardModel | undefined> {
    const isSamePlayer = samePlayer();
    await this.rules.whenInitialized;
    await this.userStore.whenLoggedInUser;
    const name = this.rules.nameOf(guild);
    if (!isSamePlayer() || !name) return undefined;
    const { news } = this;
    const asked = ++this.moment;
    const isForced = force || !this.find(guild) || (this.isOwn(guild) && this.hasNews);
    const answer = await this.rules.ask(name, guild, isForced);
    if (!isSamePlayer()) return undefined;
    if (!answer) return this.find(guild);
    if (this.isOwn(guild) && asked < this.changedAt) return this.read(guild, true);
    return runInAction(() => this.take(guild, name, answer, { asked, news }));
  }

  private isOwn({ guildId }: GuildModel): boolean {
    return guildId === this.guildsStore.currentGuild?.guildId;
  }

  private noteFailure(guild: GuildModel, error: unknown): void {
    this.loggingService.error(`GuildsLeaderboardStore ${this.rules.method}`, error);
    if (this.isOwn(guild)) runInAction(() => (this.hasFailed = true));
  }

  private take(
    guild: GuildModel,
    name: string,
    answer: LeaderboardAnswer,
    { asked, news }: { readonly asked: number; readonly news: number },
  ): LeaderboardModel | undefined {
    const isOwn = this.isOwn(guild);
    const isLate = asked < this.takenAt;
    const code = errorCodeOf(answer, name, this.rules.errorIdOf(guild));
    if (code !== undefined) {
      if (code !== kNoLeaderboard) throw new Error(`returned error code: ${code}`);
      if (isOwn && !isLate) this.takeOwn(undefined, asked, news);
      return undefined;
    }
    const told = new LeaderboardModel();
    told.update(answer, name);
    const isOld = isLate || told.start_time < (this.own?.start_time ?? 0);
    if (!isOwn && (isOld || !this.isAboutOwn(told))) {
      this.others.set(guild.guildId, told);
      return told;
    }
    if (isOld) return this.own;
    // Screens that show this week go on showing it.
    if (this.own?.start_time === told.start_time) this.own.update(answer, name);
    this.takeOwn(this.own?.start_time === told.start_time ? this.own : told, asked, news);
    return this.own;
  }

  /** Clubs that play with each other share their board. */
  private isAboutOwn(board: LeaderboardModel): boolean {
    return this.rules.listsClubs && board.isInLeaderboard(this.guildsStore.currentGuildId ?? 0);
  }

  private takeOwn(board: LeaderboardModel | undefined, asked: number, news: number): void {
    this.own = board;
    this.isMissing = board === undefined;
    this.hasFailed = false;
    this.takenAt = asked;
    // The club may have changed since the question: its news are counted anew.
    this.countedNews = Math.max(Math.min(news, this.news), this.countedNews);
  }
}
