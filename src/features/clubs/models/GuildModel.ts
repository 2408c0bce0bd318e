import { action } from 'mobx';
import { lazyComputed, lazyObservable, list, Model, object, ownName, serialisable, takeFields } from '@/core/model';
import { recordsOf } from '@/core/utils/isObject';
import type { UserModel } from '@/features/players';
import type {
  FullGuildRecord,
  GuildAnswer,
  GuildMemberRecord,
  GuildMembersRecord,
  GuildRecord,
  IGuildMetaData,
} from './guildAnswers';
import { GuildMemberModel } from './GuildMemberModel';
import { GuildMetaModel } from './GuildMetaModel';
import { GuildRole, type InviteStatus } from './guildNames';
import { isBehind } from './isBehind';

const kFields = ['guildId', 'name', 'description', 'inviteStatus', 'memberCount', 'countryCode'] as const;

/** A club. */
export class GuildModel extends Model {
  @serialisable() @lazyObservable accessor guildId = '';
  @serialisable(ownName()) @lazyObservable accessor name = '';
  @serialisable() @lazyObservable accessor description = '';
  @serialisable() @lazyObservable accessor inviteStatus: InviteStatus | undefined;
  @serialisable() @lazyObservable accessor memberCount = 0;
  /** "ZZ" for a club of all countries. */
  @serialisable() @lazyObservable accessor countryCode = '';
  @serialisable(object(GuildMetaModel)) @lazyObservable accessor meta: GuildMetaModel | undefined;
  /** Nothing before the server has told them. */
  @serialisable(list(object(GuildMemberModel)))
  @lazyObservable
  accessor members: readonly GuildMemberModel[] | undefined;

  /** How often it has changed here: an answer that was asked for before is older than that. */
  revision = 0;
  private friendsFound: { readonly of: readonly UserModel[]; readonly found: readonly UserModel[] } | undefined;

  constructor(answer?: GuildAnswer<FullGuildRecord>) {
    super();
    if (answer?.data) this.updateFromGuildFullData(answer.data);
  }

  // From the server

  @action updateFromGuildFullData({ guild, members }: FullGuildRecord): void {
    if (guild) this.updateFromGuildData(guild);
    if (members) this.updateMembers(members);
  }

  /** What stands in the record itself counts more than its attributes. */
  @action updateFromGuildData(guild: GuildRecord): void {
    this.takeOver({ ...guild.attributes, ...guild.extendedAttributes, ...guild });
    if (guild.meta) this.updateFromGuildMeta(guild.meta);
  }

  updateFromGuildAttributes(attributes: object): void {
    this.takeOver(attributes);
  }
  updateFromGuildExtendedAttributes(extendedAttributes: object): void {
    this.takeOver(extendedAttributes);
  }

  @action updateFromGuildMeta(meta: IGuildMetaData): void {
    const record = this.meta ?? new GuildMetaModel();
    const isOldNews = isBehind(meta.guildSharedGoalData, record.guildSharedGoalData);
    record.update(isOldNews ? { ...meta, guildSharedGoalData: null } : meta);
    this.meta = record;
  }

  /** Members who are there already stay the same objects, with what is newest of them. */
  @action updateMembers({ members }: GuildMembersRecord): void {
    if (!Array.isArray(members)) return;
    const known = new Map(this.members?.map(member => [member.playerId, member]));
    const updated = new Map<string, GuildMemberModel>();
    for (const record of recordsOf<GuildMemberRecord>(members)) {
      const member = known.get(String(record.playerId)) ?? new GuildMemberModel();
      member.update(record);
      updated.set(member.playerId, member);
    }
    this.setMembers([...updated.values()]);
  }

  // Changes. Each may be told twice.

  @action addMember(record: GuildMemberRecord): void {
    this.revision += 1;
    const known = this.findMember(String(record.playerId));
    if (known) return known.update(record);
    this.memberCount += 1;
    if (this.members) this.setMembers([...this.members, GuildMemberModel.of(record)]);
  }

  @action removeMember(playerId: string): void {
    this.revision += 1;
    if (!this.members || !this.findMember(playerId)) return;
    this.memberCount -= 1;
    this.setMembers(this.members.filter(member => member.playerId !== playerId));
  }

  @action setRoles(playerId: string, roles: readonly string[]): void {
    this.revision += 1;
    this.findMember(playerId)?.setRoles(roles);
  }

  @action setBoostExpiry(expiration: number): void {
    const boost = this.meta?.guildTrophyBoost;
    if (!boost) return;
    this.revision += 1;
    this.updateFromGuildMeta({ guildTrophyBoost: { ...boost, expiration } });
  }

  // What follows from it

  get guildIdNumber(): number {
    return Number(this.guildId) || 0;
  }
  get guildIcon(): string | undefined {
    return this.meta?.guildProfile?.guildIcon;
  }
  /** The tier of the club's league. */
  get tier(): string | undefined {
    return this.meta?.guildLeaderboard?.tier;
  }
  get guildCreator(): GuildMemberModel | null {
    return this.members?.find(({ roles }) => roles.includes(GuildRole.Creator)) ?? null;
  }

  @lazyComputed get memberUserPlids(): readonly number[] {
    return [...this.membersById.keys()].map(Number);
  }
  @lazyComputed private get membersById(): ReadonlyMap<string, GuildMemberModel> {
    return new Map(this.members?.map(member => [member.playerId, member]));
  }

  findMember(playerId: string): GuildMemberModel | undefined {
    return this.membersById.get(playerId);
  }

  /** Those of the players who belong to it. The same list again gives the same answer. */
  guildFriendMembers(friends: readonly UserModel[]): readonly UserModel[] {
    const { membersById } = this;
    const found = friends.filter(friend => membersById.has(String(friend.vantrel_account_id)));
    const last = this.friendsFound;
    const isSame = last?.of === friends && last.found.length === found.length;
    if (isSame && found.every((friend, index) => friend === last.found[index])) return last.found;
    this.friendsFound = { of: friends, found };
    return found;
  }

  /** Some servers send numbers as texts, and ids as numbers. */
  @action private takeOver(record: object): void {
    const { guildId, memberCount } = record as { readonly guildId?: unknown; readonly memberCount?: unknown };
    const converted = {
      ...record,
      ...(guildId != null && { guildId: String(guildId) }),
      ...(memberCount != null && { memberCount: Number(memberCount) || 0 }),
    };
    takeFields(this, converted, kFields);
  }

  private setMembers(members: readonly GuildMemberModel[]): void {
    const { members: held } = this;
    if (held?.length !== members.length || members.some((member, index) => member !== held[index])) {
      this.members = members;
    }
  }
}
