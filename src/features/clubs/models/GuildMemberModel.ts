import { action } from 'mobx';
import { identifier, lazyObservable, list, Model, serialisable, takeFields } from '@/core/model';
import type { GuildMemberRecord } from './guildAnswers';

/** A member of a club. */
export class GuildMemberModel extends Model {
  /** An account id. */
  @serialisable(identifier()) @lazyObservable accessor playerId = '';
  /** It rises with each change. */
  @serialisable() @lazyObservable accessor version = 0;
  /** In seconds. */
  @serialisable() @lazyObservable accessor joinDate = 0;
  @serialisable(list()) @lazyObservable accessor roles: readonly string[] = [];

  static of(record: GuildMemberRecord): GuildMemberModel {
    const member = new GuildMemberModel();
    member.update(record);
    return member;
  }

  /** An older record changes nothing. */
  @action update(record: GuildMemberRecord): void {
    const { joinDate = this.joinDate, version = this.version } = record;
    // With each membership the versions begin anew.
    if (joinDate <= this.joinDate && version < this.version) return;
    takeFields(this, { ...record, playerId: String(record.playerId) });
  }

  /** Told twice, it is one change. */
  @action setRoles(roles: readonly string[]): void {
    if (!Array.isArray(roles)) return;
    if (roles.length === this.roles.length && roles.every(role => this.roles.includes(role))) return;
    this.roles = roles;
    this.version += 1;
  }
}
