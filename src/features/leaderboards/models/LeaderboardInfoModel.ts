import { action } from 'mobx';
import { lazyObservable, Model, serialisable, takeFields } from '@/core/model';
import { kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { LeaderboardAnswer } from './leaderboardAnswers';

/** One period of a weekly board, without its rows. */
export class LeaderboardInfoModel extends Model {
  @serialisable() @lazyObservable accessor name = '';
  @serialisable() @lazyObservable accessor period_number = 0;
  @serialisable() @lazyObservable accessor is_active = false;
  /** In seconds, as the end is. */
  @serialisable() @lazyObservable accessor start_time = 0;
  @serialisable() @lazyObservable accessor end_time = 0;

  @action update({ data }: LeaderboardAnswer, name: string): void {
    this.name = name;
    takeFields(this, data?.metadata?.[name] ?? {}, ['period_number', 'is_active', 'start_time', 'end_time']);
  }

  /** Another one in each period; nothing before the first answer. */
  get id(): string | undefined {
    return this.name && this.end_time ? `${this.name}_${this.end_time}` : undefined;
  }

  get startTime(): number {
    return this.start_time * kSecondInMillis;
  }
  get endTime(): number {
    return this.end_time * kSecondInMillis;
  }

  /** In milliseconds. Observers see it change once a minute, and at the end. */
  get timeLeft(): number {
    return TimeUtils.timeUntil(this.endTime, kMinuteInMillis);
  }
}
