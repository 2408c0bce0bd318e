import { Model, raw, serialisable } from '@/core/model';
import { kDayInMillis, kMinuteInMillis } from '@/core/time/TimeConstants';

/** A period of this length holds for the player's lifetime. */
export const kLifetimeInDays = 99_999;

interface PopupLimit {
  /** Showings within the period. */
  readonly occurrences: number;
  /** The period, from its first showing on: `kLifetimeInDays`, or 0 for one run of the app. */
  readonly days: number;
}

/** How often one first-use popup may show, and to whom. Times are milliseconds. */
export class PopupContentConfigModel extends Model {
  /** It may show although another popup has just shown at the same moment. */
  @serialisable() accessor bypassTriggerCooldown = false;
  @serialisable() accessor cooldownMins = 5;
  @serialisable(raw()) accessor limit: PopupLimit = { occurrences: 1, days: kLifetimeInDays };
  /** Moves in games against people. */
  @serialisable() accessor minMoves = 0;
  @serialisable() accessor minAccountAgeInMinutes = 0;

  get cooldownMillis(): number {
    return this.cooldownMins * kMinuteInMillis;
  }

  get isLifetimeLimit(): boolean {
    return this.limit.days >= kLifetimeInDays;
  }

  get isSessionLimit(): boolean {
    return this.limit.days === 0;
  }

  passedCooldown(lastShownTime: number, now: number): boolean {
    return now > lastShownTime + this.cooldownMillis;
  }

  limitStatus(firstShownTime: number, shownCount: number, now: number): 'capped' | 'open' {
    return this.countInPeriod(firstShownTime, shownCount, now) >= this.limit.occurrences ? 'capped' : 'open';
  }

  /** Once a period is over, the next showing begins another. */
  countInPeriod(firstShownTime: number, shownCount: number, now: number): number {
    const hasEnd = !this.isLifetimeLimit && !this.isSessionLimit;
    return hasEnd && now - firstShownTime >= this.limit.days * kDayInMillis ? 0 : shownCount;
  }

  satisfiesMinMoves(count: number): boolean {
    return count >= this.minMoves;
  }

  satisfiesMinAccountAgeInMinutes(minutes: number): boolean {
    return minutes >= this.minAccountAgeInMinutes;
  }
}
