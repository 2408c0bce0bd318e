import type { BoardGame } from '../gameboard/Board';
import type { Gameboard } from '../gameboard/Gameboard';
import type { PartyGames } from './PartyGames';

/** What the script tells, each by the names of its JSON. */
export type Match = {
  readonly match_id: number;
  readonly full_team_size: number;
  /** Which kind of match it is. */
  readonly create_type?: string;
  readonly goal: { readonly value: number };
  readonly lobby_end_time: string;
};
export type TeamPlayer = {
  readonly id: number;
  readonly name: string;
  readonly image: string;
  readonly bot: boolean;
  readonly replaced_user_as_bot?: boolean;
};
export type Team = { readonly id: number; readonly members: readonly TeamPlayer[] };
export type PlayerStats = { readonly points: number; readonly words: number; readonly top_score: number };
export type TeamStats = PlayerStats & { readonly members: Readonly<Record<string, PlayerStats>> };
export type Points = { readonly user_id: number; readonly team_id: number; readonly points: number };

/** All that has been told of a match, in whatever order. */
export type Told = {
  readonly match?: Match;
  readonly teams?: readonly Team[];
  readonly state?: 'searching' | 'in_progress' | 'complete' | 'cancelled';
  readonly scores?: Readonly<Record<string, number>>;
  readonly stats?: Readonly<Record<string, TeamStats>>;
  /** The latest word. */
  readonly points?: Points;
};

export type Page = 'lobby' | 'board' | 'end';

type Ports = {
  userId(): number | undefined;
  raise(event: 'PartyGameboardAttached' | 'PartyLeave' | 'PartyRematch' | 'QuickPlayEventsPlayed'): void;
};

/** The screen for matches between teams: the lobby, the player's own board, the end. */
export class PartyMatch {
  now: Told = {};
  isOpen = false;
  isDuel = false;
  /** The player has asked for another match, which has not come yet. */
  isAwaitingRematch = false;
  /** Counts how often the screen has opened. */
  visit = 0;
  private readonly listeners = new Set<() => void>();

  constructor(
    readonly gameboard: Gameboard,
    private readonly games: PartyGames,
    private readonly ports: Ports,
  ) {}

  subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };

  get page(): Page {
    const { state } = this.now;
    if (state === 'complete') return 'end';
    return state === 'searching' || state === undefined || !this.games.all[0] ? 'lobby' : 'board';
  }

  get userId(): number | undefined {
    return this.ports.userId();
  }

  /** The player's team first. */
  get teams(): readonly Team[] {
    const { userId } = this;
    const isOwn = ({ members }: Team) => members.some(({ id }) => id === userId);
    return (this.now.teams ?? []).toSorted((a, b) => Number(isOwn(b)) - Number(isOwn(a)));
  }

  reset(): void {
    this.gameboard.close();
    this.games.clear();
    this.isAwaitingRematch = false;
    this.tell({ now: {} });
  }

  hear(news: Told): void {
    const { page } = this;
    this.tell({ now: { ...this.now, ...news } });
    if (page !== 'end' && this.page === 'end' && this.isQuickPlay) this.ports.raise('QuickPlayEventsPlayed');
  }

  hearBoard(game: BoardGame): void {
    this.games.take(game);
    if (!this.gameboard.now) this.gameboard.open(game.id);
    this.tell({});
  }

  open(isDuel: boolean): void {
    this.visit += 1;
    this.tell({ isOpen: true, isDuel });
  }

  attach(): void {
    if (this.isOpen) this.ports.raise('PartyGameboardAttached');
  }

  rematch = (): void => {
    if (this.isAwaitingRematch) return;
    this.tell({ isAwaitingRematch: true });
    this.ports.raise('PartyRematch');
  };

  /** Quick play's games cost something: they are asked for, and may not come. */
  get isQuickPlay(): boolean {
    return this.now.match?.create_type === 'QuickPlayDuel';
  }

  async playAgain(ask: () => Promise<boolean>): Promise<void> {
    if (this.isAwaitingRematch) return;
    this.tell({ isAwaitingRematch: true });
    if (!(await ask())) this.tell({ isAwaitingRematch: false });
  }

  close = (): void => {
    if (!this.isOpen) return;
    this.tell({ isOpen: false });
    this.ports.raise('PartyLeave');
  };

  private tell(change: Partial<Pick<PartyMatch, 'now' | 'isOpen' | 'isDuel' | 'isAwaitingRematch'>>): void {
    Object.assign(this, change);
    for (const listener of this.listeners) listener();
  }
}
