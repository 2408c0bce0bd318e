import { action, computed } from 'mobx';
import { DomainStoreTypes, inject } from '@/core/container';
import type { ClubBoards } from './ClubBoards';

/** How many of their trophies a player has been told of: those of one week, won for one club. */
export interface SeenScore {
  readonly guildId: string;
  /** When it began, in seconds. */
  readonly week: number;
  readonly score: number;
}

/** What the player knows of their own trophies. */
export class SeenTrophies {
  constructor(
    /** Keeps the score on the device. */
    private readonly store: { seenScore: SeenScore | null },
    private readonly members: ClubBoards,
    private readonly guildsStore = inject(DomainStoreTypes.Guilds),
    private readonly loginStore = inject(DomainStoreTypes.Login),
  ) {}

  /** The player's trophies of this week. */
  @computed get ownScore(): number {
    return this.own?.score ?? 0;
  }
  private get own() {
    return this.members.own?.findUser(this.loginStore.currentUserPlid);
  }

  /** Another one for each club and each week. */
  get week(): string | undefined {
    const { currentGuild } = this.guildsStore;
    return currentGuild && this.members.own ? `${currentGuild.guildId} ${this.members.own.start_time}` : undefined;
  }

  private get known(): number | undefined {
    const { seenScore: seen } = this.store;
    return seen && `${seen.guildId} ${seen.week}` === this.week ? seen.score : undefined;
  }

  /** Never more than there are on the board, which may be late. */
  get score(): number | undefined {
    return this.known === undefined ? undefined : Math.min(this.known, this.ownScore);
  }

  @action set(score: number): void {
    const { currentGuild } = this.guildsStore;
    const board = this.members.own;
    if (currentGuild && board) this.store.seenScore = { guildId: currentGuild.guildId, week: board.start_time, score };
  }

  /** They have flown. The board may not know of them yet, and the next ones are counted on from here. */
  @action add(count: number): void {
    const score = (this.known ?? this.ownScore) + count;
    if (score > this.ownScore) {
      this.members.noteChange();
      this.own?.setScore(score);
    }
    this.set(score);
  }

  /** What the player had when a week or a membership began is no news. */
  readonly begin = (week: string | undefined): void => {
    if (week && this.known === undefined) this.set(this.ownScore);
  };

  /** Takes what another device knows. Marks only go forward. */
  @action merge(other: SeenScore): void {
    const { seenScore: own } = this.store;
    const isSame = own?.guildId === other.guildId && own.week === other.week;
    if (!own || other.week > own.week || (isSame && other.score > own.score)) this.store.seenScore = other;
  }
}
