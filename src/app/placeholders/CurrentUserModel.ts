import { lazyObservable, list, Model, serialisable } from '@/core/model';
import type { LocaleCode } from '@/core/text/LocaleCode';

/** The signed-in player, as far as the shared rooms ask. */
export class CurrentUserModel extends Model {
  @serialisable() @lazyObservable accessor id = 0;
  @serialisable() @lazyObservable accessor vantrel_account_id = 0;
  @serialisable() @lazyObservable accessor name = '';
  @serialisable() @lazyObservable accessor defaultLocale: LocaleCode | undefined;
  @serialisable(list()) @lazyObservable accessor enabledLocales: readonly LocaleCode[] = [];
  /** When the player returned after a lapse, in milliseconds. */
  @serialisable() @lazyObservable accessor reactivatedTime: number | undefined;
  @serialisable() @lazyObservable accessor seen_guild_leaderboards: string | undefined;

  get displayName(): string {
    return this.name;
  }
}
