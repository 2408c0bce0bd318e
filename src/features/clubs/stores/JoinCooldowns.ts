import { runInAction } from 'mobx';
import { DomainStoreTypes, inject } from '@/core/container';
import { kMinuteInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { GuildModel } from '../models/GuildModel';
import { InviteStatus } from '../models/guildNames';
import { JoinCooldownType, JoinRequestType } from '../models/joinRequests';
import type { GuildsStore } from './GuildsStore';

const { CancelledRequest, Join, Request } = JoinRequestType;
const now = () => TimeUtils.serverNow(kMinuteInMillis);

/** Why a club cannot be asked now, and for how long. Observable. */
export class JoinCooldowns {
  constructor(
    private readonly store: GuildsStore,
    private readonly configStore = inject(DomainStoreTypes.Config),
  ) {}

  readonly hasBeenRejected = (guildId: string): boolean => (this.store.rejectedGuildIds.get(guildId) ?? 0) > now();
  readonly hasBeenEjected = ({ guildId }: GuildModel): boolean =>
    (this.store.ejectedGuildsIds.get(guildId) ?? 0) > now();

  get hasHitTodaysRequestLimit(): boolean {
    return this.countToday(Request, CancelledRequest) >= this.configStore.getNumber('GuildsJoinRequestLimit');
  }
  get hasHitTodaysJoinLimit(): boolean {
    return this.countToday(Join) >= this.configStore.getNumber('GuildsJoinGuildLimit');
  }

  readonly isInCooldown = (guild: GuildModel): boolean => this.cooldownType(guild) !== undefined;

  /** Whoever is invited has been forgiven. */
  readonly cooldownType = (guild: GuildModel): JoinCooldownType | undefined => {
    const isInvited = this.store.hasBeenInvitedByGuild(guild.guildId);
    if (!isInvited && this.hasBeenRejected(guild.guildId)) return JoinCooldownType.Rejected;
    if (!isInvited && this.hasBeenEjected(guild)) return JoinCooldownType.Ejected;
    const { inviteStatus } = guild;
    if (inviteStatus === InviteStatus.Closed && this.hasHitTodaysRequestLimit) return JoinCooldownType.RequestLimit;
    if (inviteStatus === InviteStatus.Open && this.hasHitTodaysJoinLimit) return JoinCooldownType.JoinLimit;
    return undefined;
  };

  /** In milliseconds; null without a cooldown. */
  readonly cooldownTimeRemaining = (guild: GuildModel): number | null => {
    const type = this.cooldownType(guild);
    if (!type) return null;
    const { ejectedGuildsIds, rejectedGuildIds } = this.store;
    if (type === JoinCooldownType.Rejected) return rejectedGuildIds.get(guild.guildId)! - now();
    if (type === JoinCooldownType.Ejected) return ejectedGuildsIds.get(guild.guildId)! - now();
    return TimeUtils.midnightNextDay(now()) - now();
  };

  noteRejection(guildId: string): void {
    const end = TimeUtils.serverTime + this.configStore.getNumber('GuildsJoinRequestRejectedCooldown');
    runInAction(() => this.store.rejectedGuildIds.set(guildId, end));
  }
  noteEjection(guildId: string): void {
    const end = TimeUtils.serverTime + this.configStore.getNumber('GuildsJoinRequestEjectedCooldown');
    runInAction(() => this.store.ejectedGuildsIds.set(guildId, end));
  }

  readonly clearExpiredRejections = (): void => clearPassed(this.store.rejectedGuildIds);
  readonly clearCooldownExpiredEjectedGuilds = (): void => clearPassed(this.store.ejectedGuildsIds);

  private countToday(...types: readonly JoinRequestType[]): number {
    const midnight = TimeUtils.midnightNextDay(now());
    const isToday = (time: number) => TimeUtils.midnightNextDay(time) === midnight;
    return this.store.userRequests.filter(({ creationTime, type }) => types.includes(type) && isToday(creationTime))
      .length;
  }
}

const clearPassed = (ends: Map<string, number>): void =>
  runInAction(() => {
    for (const [guildId, end] of ends) if (end <= TimeUtils.serverTime) ends.delete(guildId);
  });
