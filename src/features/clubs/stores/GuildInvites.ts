import { observable, runInAction } from 'mobx';
import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { expectSuccess, type GuildMessage, isSuccess } from '../models/guildAnswers';
import { GuildAction, GuildResponseError } from '../models/guildNames';
import type { GuildModel } from '../models/GuildModel';
import type { GuildsStore } from './GuildsStore';
import { ownGuildOf } from './ownGuildOf';

/** How long messages about the club's invitations gather before the app asks for the list, in milliseconds. */
const kGathering = kSecondInMillis;

/** Some invitations have not arrived. */
export class InviteFailure extends Error {
  override readonly name = 'InviteFailure';
  /** `plids`: accounts of those who were not invited. */
  constructor(readonly plids: readonly number[]) {
    super('Something went wrong inviting players to guild');
  }
}

/** The players whom the player's club has invited. Every member can invite. */
export class GuildInvites {
  /** By account, since when they are invited, in seconds of the server's time. */
  readonly currentGuildInvitePlayers = observable.map<string, number>();
  /** A list that was asked for before one of them was sent, or has ended, does not know of it. */
  private changes = 0;
  private readonly underway = new Set<number>();
  private isGathering = false;

  constructor(
    private readonly store: GuildsStore,
    private readonly guildsService = inject(ServiceTypes.Guilds),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly configStore = inject(DomainStoreTypes.Config),
  ) {}

  forgetPlayer(): void {
    this.currentGuildInvitePlayers.clear();
    this.underway.clear();
    this.changes = 0;
  }

  /** At a time. */
  get maxGuildInvites(): number {
    return this.configStore.getNumber('GuildsMaxInvites');
  }

  /** They count as invited at once. Fails with an `InviteFailure` where some are not. */
  readonly invitePlayersToGuild = async (plids: readonly number[]): Promise<void> => {
    const guild = ownGuildOf(this.store);
    const isSamePlayer = samePlayer();
    const isThere = () => isSamePlayer() && guild === this.store.currentGuild;
    this.note(plids);
    for (const plid of plids) this.underway.add(plid);
    const answers = await Promise.all(plids.map(async plid => ((await this.invite(plid, guild)) ? [] : [plid])));
    for (const plid of plids) this.underway.delete(plid);
    this.changes += 1;
    const lost = answers.flat();
    if (lost.length === 0 || !isThere()) return;
    this.forget(lost);
    // The server may have sent some of them, and only its answer got lost. The club's list knows.
    await this.refresh();
    if (!isThere()) return;
    const isInvited = (plid: number) => this.currentGuildInvitePlayers.has(String(plid));
    runInAction(() => lost.filter(isInvited).forEach(plid => this.store.currentPlayerInvitedPlids.add(plid)));
    const failed = lost.filter(plid => !isInvited(plid));
    if (failed.length > 0) throw new InviteFailure(failed);
  };

  private async invite(plid: number, { guildId }: GuildModel): Promise<boolean> {
    const answer = await this.guildsService.invitePlayerToGuild(String(plid), guildId).catch(() => undefined);
    if (answer && (isSuccess(answer) || answer.code === GuildResponseError.PLAYER_ALREADY_INVITED)) return true;
    this.loggingService.error('GuildsStore invitePlayersToGuild', answer?.code);
    return false;
  }

  /** Players who have joined or declined meanwhile can be chosen again. */
  readonly fetchAllInvitesForCurrentGuild = async (): Promise<void> => {
    const guild = ownGuildOf(this.store);
    const { changes } = this;
    const answer = expectSuccess(await this.guildsService.getAllInvitesForGuildId(guild.guildId));
    if (!answer || guild !== this.store.currentGuild) return;
    if (changes !== this.changes) return this.fetchAllInvitesForCurrentGuild();
    const invites = answer.data?.invites ?? [];
    runInAction(() => {
      const { currentPlayerInvitedPlids: own } = this.store;
      const sending = [...this.underway].map(plid => [String(plid), TimeUtils.serverTime / kSecondInMillis] as const);
      const listed = invites.map(({ createdTimestamp = 0, playerId }) => [String(playerId), createdTimestamp] as const);
      this.currentGuildInvitePlayers.replace([...sending, ...listed]);
      own.replace([...own].filter(plid => this.currentGuildInvitePlayers.has(String(plid))));
    });
  };

  /** Never fails: what is known stays. */
  readonly refresh = async (): Promise<void> => {
    try {
      await this.fetchAllInvitesForCurrentGuild();
      void this.pruneInvitesForCurrentGuild();
    } catch (error) {
      this.loggingService.info('error fetching/pruning guild invites', error);
    }
  };

  /** Withdraws what has run out. */
  readonly pruneInvitesForCurrentGuild = (): Promise<void> => {
    const over = [...this.currentGuildInvitePlayers].filter(([, time]) => this.store.invites.isInviteExpired(time));
    return this.cancelInviteForPlayers(over.map(([playerId]) => Number(playerId)));
  };

  /** Never fails. */
  readonly cancelInviteForPlayers = async (plids: readonly number[]): Promise<void> => {
    const { currentGuild } = this.store;
    if (!currentGuild || plids.length === 0) return;
    this.forget(plids);
    const cancel = async (plid: number) => {
      const answer = await this.guildsService
        .cancelInvitePlayerToGuild(String(plid), currentGuild.guildId)
        .catch(() => undefined);
      if (!answer || !isSuccess(answer)) this.loggingService.info('GuildsStore cancelInviteForPlayers', answer?.code);
    };
    await Promise.all(plids.map(cancel));
  };

  /** Somebody has joined, or an invitation has ended. What other members send is not looked at before it shows. */
  readonly handleMessage = ({ action, guildId, memberData }: GuildMessage): void => {
    const plid = Number(memberData?.playerId);
    if (String(guildId) !== this.store.currentGuild?.guildId) return;
    if (action === GuildAction.Join) this.forget([plid]);
    const isOwn = this.store.currentPlayerInvitedPlids.has(plid) && !this.underway.has(plid);
    if (action === GuildAction.Invitation && isOwn) void this.gather();
  };

  /** Nobody sees the others' invitations before they ask for the list. */
  readonly catchUp = async (): Promise<void> => {
    const { canAsk, currentPlayerInvitedPlids: own, hasCurrentGuild } = this.store;
    if (canAsk && hasCurrentGuild && own.size > 0) await this.fetchAllInvitesForCurrentGuild();
  };

  private async gather(): Promise<void> {
    if (this.isGathering) return;
    this.isGathering = true;
    await TimeUtils.sleep(kGathering);
    this.isGathering = false;
    if (this.store.hasCurrentGuild) await this.refresh();
  }

  private note(plids: readonly number[]): void {
    runInAction(() => {
      for (const plid of plids) {
        this.currentGuildInvitePlayers.set(String(plid), TimeUtils.serverTime / kSecondInMillis);
        this.store.currentPlayerInvitedPlids.add(plid);
      }
    });
  }
  private forget(plids: readonly number[]): void {
    this.changes += 1;
    runInAction(() => {
      for (const plid of plids) {
        this.currentGuildInvitePlayers.delete(String(plid));
        this.store.currentPlayerInvitedPlids.delete(plid);
      }
    });
  }
}
