import { lazyObservable, list, Model, serialisable } from '@/core/model';
import type { LocaleCode } from '@/core/text/LocaleCode';
import { getProfilePicUrl } from '@/ui/pictures/getProfilePicUrl';
import { kDayInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';

type CurrentUserType = 'New' | 'Lapser' | 'Current' | 'Unknown';

/** The signed-in player, as far as the shared rooms ask. */
export class CurrentUserModel extends Model {
  @serialisable() @lazyObservable accessor id = 0;
  @serialisable() @lazyObservable accessor vantrel_account_id = 0;
  @serialisable() @lazyObservable accessor name = '';
  @serialisable() @lazyObservable accessor defaultLocale: LocaleCode | undefined;
  @serialisable(list()) @lazyObservable accessor enabledLocales: readonly LocaleCode[] = [];
  /** When the account was made, in ISO form. */
  @serialisable() @lazyObservable accessor created_at = '';
  /** When the player returned after a lapse, in milliseconds. */
  @serialisable() @lazyObservable accessor reactivatedTime: number | undefined;
  @serialisable() @lazyObservable accessor seen_guild_leaderboards: string | undefined;

  /** Until the games tell who has made a move, an account is new on its first day. */
  get type(): CurrentUserType {
    if (!this.created_at) return 'Unknown';
    return TimeUtils.serverTime - Date.parse(this.created_at) < kDayInMillis ? 'New' : 'Current';
  }

  readonly isCurrentUser = true;
  readonly isOpenPracticePartnerBot = false;
  readonly isCelebribot = false;

  get displayName(): string {
    return this.name;
  }

  get firstInitial(): string {
    return this.name.slice(0, 1);
  }

  getImageUrl(size: number): string {
    return getProfilePicUrl(this.id, size);
  }
}
