import { identifier, lazyObservable, Model, serialisable, takeFields } from '@/core/model';

/** The signed-in player's record against one opponent, as the server sends it. */
export interface IUserRivalryResponse {
  readonly userId: number | string;
  readonly wins: number;
  readonly losses: number;
  readonly ties: number;
  readonly streak: number;
  readonly streak_deadline: number;
}

/** How the signed-in player has fared against one opponent. */
export class RivalryStatsModel extends Model {
  /** The opponent's. */
  @serialisable(identifier()) @lazyObservable accessor userId = 0;
  @serialisable() @lazyObservable accessor wins = 0;
  @serialisable() @lazyObservable accessor losses = 0;
  @serialisable() @lazyObservable accessor ties = 0;
  /** How long the two have played day after day; 0 for no streak. */
  @serialisable() @lazyObservable accessor streak = 0;
  /** By when the streak must go on, in seconds of the server's clock. */
  @serialisable() @lazyObservable accessor streak_deadline = 0;

  constructor(record?: IUserRivalryResponse) {
    super();
    if (record) this.update(record);
  }

  get totalGamesPlayedWithCurrentPlayer(): number {
    return this.wins + this.ties + this.losses;
  }

  update(record: IUserRivalryResponse): void {
    this.userId = Number(record.userId);
    takeFields(this, record, ['wins', 'losses', 'ties', 'streak', 'streak_deadline']);
  }
}
