import { identifier, lazyObservable, list, Model, object, raw, serialisable } from '@/core/model';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { VantrelIdentityLogin } from './VantrelIdentityLogin';

/** Issued to this installation by the game server; the identity service accepts it as such. Only `id` is read. */
export type InstallCredentials = { readonly id: string; readonly [member: string]: unknown };

type AttachedLogin = Readonly<Record<string, unknown>>;

/** The player's account in one of the maker's games. */
class VessikGameAccount extends Model {
  @serialisable() @lazyObservable accessor active = false;
  @serialisable() @lazyObservable accessor app_id = '';
  @serialisable(list(raw())) @lazyObservable accessor logins: readonly VantrelIdentityLogin[] = [];
  @serialisable() @lazyObservable accessor player_id = '';
}

/** The player's account across the maker's games, with the logins attached to it. */
class VessikUserAccount extends Model {
  @serialisable(identifier()) @lazyObservable accessor id = '';
  @serialisable() @lazyObservable accessor name = '';
  @serialisable(raw()) @lazyObservable accessor email: { readonly id: string; readonly verified: boolean } | undefined;
  @serialisable(raw()) @lazyObservable accessor facebook: AttachedLogin | undefined;
  @serialisable(raw()) @lazyObservable accessor siwa: AttachedLogin | undefined;
  @serialisable(raw()) @lazyObservable accessor password: AttachedLogin | undefined;
}

/** Times are texts of seconds since 1970. */
class VessikToken extends Model {
  @serialisable(list()) @lazyObservable accessor auth_context: readonly string[] = [];
  @serialisable() @lazyObservable accessor expires_at = '';
  @serialisable() @lazyObservable accessor issued_at = '';
  @serialisable() @lazyObservable accessor token = '';

  get isValid(): boolean {
    return this.token !== '' && Number(this.expires_at) * kSecondInMillis > TimeUtils.serverTime;
  }
}

/** What the identity service tells of a player: any of these members. */
export type VessikPayload = {
  readonly install_credentials?: InstallCredentials | null;
  readonly user_account?: object | null;
  readonly game_account?: object | null;
  readonly vessik_token?: { readonly token?: string; readonly issued_at?: string | number } | null;
};

/** All that the app holds of the player's identity. A sign-out puts a new record in its place. */
export class VessikUserData extends Model {
  @serialisable(raw()) @lazyObservable accessor install_credentials: InstallCredentials | undefined;
  @serialisable(object(VessikUserAccount)) @lazyObservable accessor user_account: VessikUserAccount | undefined;
  @serialisable(object(VessikGameAccount)) @lazyObservable accessor game_account: VessikGameAccount | undefined;
  @serialisable(object(VessikToken)) @lazyObservable accessor vessik_token: VessikToken | undefined;

  /** How the token travels: to the game server as `Authorization`, to the identity service and to the native part. */
  get encodedVessikToken(): string | undefined {
    return this.vessik_token?.token || undefined;
  }

  /** Takes over what the payload holds, unless it was overtaken on its way by an answer with a newer token. */
  update(payload: VessikPayload | null | undefined): void {
    const issuedAt = Number(payload?.vessik_token?.issued_at ?? Infinity);
    if (payload && issuedAt >= Number(this.vessik_token?.issued_at ?? 0)) this.updateFromJson(payload);
  }
}
