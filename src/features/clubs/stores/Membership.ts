import { runInAction } from 'mobx';
import { inject, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { Told } from '@/core/life-cycle/Told';
import { isObject } from '@/core/utils/isObject';
import { HttpStatusCodes } from '@/net/request/HttpStatusCodes';
import { expectSuccess, GuildRefusal, isSuccess, type GuildMessage, type IGuildMetaData } from '../models/guildAnswers';
import type { GuildModel } from '../models/GuildModel';
import { isLocked } from '../models/isLocked';
import { GuildAction } from '../models/guildNames';
import { askForChange, changeGuild, kDone } from './askForChange';
import { countGuildVisit, tellMarketing } from './guildVisits';
import type { GuildsStore } from './GuildsStore';
import { ownGuildOf } from './ownGuildOf';

/** Keeps in step with the server which club the player belongs to. Only the server's clear word ends a membership. */
export class Membership {
  /** Known once the server has said in this launch what `currentGuild` is. Until then that is what the device has kept. */
  readonly told = new Told<void>({
    ask: () => this.read(),
    isWanted: () => this.store.canAsk,
    onFailure: error => this.loggingService.info('GuildsStore setupCurrentUserGuild', error),
  });
  /** How often the player has joined and left here. What was asked before is older than that. */
  private changes = 0;
  private isLeaving = false;
  /** The player has left it as far as they know: the answer got lost, or they did on another device. */
  private givenUp: GuildModel | null | undefined;

  constructor(
    private readonly store: GuildsStore,
    private readonly guildsService = inject(ServiceTypes.Guilds),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  forgetPlayer(): void {
    this.told.forget();
    this.changes = 0;
    this.isLeaving = false;
    this.givenUp = undefined;
  }

  /** The membership may have changed: asks anew until there is an answer. Never fails. */
  readonly setupCurrentUserGuild = (): Promise<void> => this.told.refresh();

  /** The id of the player's club, or null. Fails where the server does not say. */
  async findGuildId(): Promise<string | null | undefined> {
    const answer = await this.guildsService.findGuildIdByPlid(this.store.accountId);
    if (!answer) return undefined;
    if (answer.httpStatus === HttpStatusCodes.NotFound404) return null;
    if (!isSuccess(answer)) throw new GuildRefusal(answer);
    return answer.data?.guildId ? String(answer.data.guildId) : null;
  }

  /** Learns once which club the player is in. Fails where the server does not say. */
  async learn(): Promise<void> {
    const isSamePlayer = samePlayer();
    await this.read();
    if (isSamePlayer()) this.told.take();
  }

  private async read(): Promise<void> {
    const isSamePlayer = samePlayer();
    const { changes } = this;
    const id = await this.findGuildId();
    if (id === undefined) return;
    if (changes !== this.changes) return this.read();
    const before = this.store.currentGuild;
    if (id !== null) await this.load(id);
    if (changes !== this.changes || !isSamePlayer()) return;
    runInAction(() => {
      if (id === null && before) this.end(before);
      // A club that the makers have closed, and of which nothing is known, counts as none.
      else if (!this.store.currentGuild) this.store.setCurrentGuildId(null);
    });
    this.givenUp = undefined;
    const { currentGuild } = this.store;
    if (currentGuild && !before) tellMarketing.ofJoin(currentGuild);
    if (currentGuild && this.store.hasJoinRequests) void this.store.cancelAllJoinRequests();
    countGuildVisit(this.store);
    tellMarketing.ofMembership(this.store);
  }

  /** Loads the club again and makes it the player's. Never fails. */
  readonly refreshCurrentGuild = async (id: string | number | undefined): Promise<void> => {
    if (!id) return;
    try {
      await this.load(id);
    } catch (error) {
      this.loggingService.error('GuildsStore refreshCurrentGuild', error);
    }
  };

  private async load(id: string | number): Promise<void> {
    const { changes } = this;
    try {
      const guild = await this.store.fetchGuildFull(id);
      if (guild && changes === this.changes) this.store.setCurrentGuildId(guild.guildIdNumber);
    } catch (error) {
      // What is known of it has to do.
      if (!isLocked(error)) throw error;
      if (this.store.getGuild(Number(id))) this.store.setCurrentGuildId(Number(id));
    }
  }

  // Joining and leaving

  /** The player has just joined or founded the club. */
  readonly handleGuildJoin = async (id: string | number): Promise<void> => {
    if (this.store.currentGuildId === Number(id)) return;
    this.changes += 1;
    // The club shows at once, with what is known of it.
    const known = this.store.getGuild(Number(id));
    if (known) runInAction(() => this.enter(known));
    await this.setupCurrentUserGuild();
  };

  private enter(guild: GuildModel): void {
    this.store.setCurrentGuildId(guild.guildIdNumber);
    this.told.take();
    tellMarketing.ofJoin(guild);
  }

  readonly leaveCurrentGuild = async (): Promise<void> => {
    const guild = ownGuildOf(this.store);
    const isSamePlayer = samePlayer();
    this.isLeaving = true;
    try {
      await this.remove(guild);
      this.exit(guild);
    } catch (error) {
      // It may have been done all the same, and the message of it was not heeded.
      if (isSamePlayer()) {
        this.givenUp = guild;
        void this.setupCurrentUserGuild();
      }
      throw error;
    } finally {
      this.isLeaving = false;
    }
  };

  private async remove({ guildId }: GuildModel): Promise<void> {
    const { accountId, isCurrentGuildLeader } = this.store;
    const ask = () => this.guildsService.removePlayerFromGuild(accountId, guildId, isCurrentGuildLeader);
    const findOut = async () => ((await this.findGuildId()) === null ? kDone : undefined);
    const answer = await askForChange<unknown>(ask, findOut);
    // The player was removed, or the club is gone.
    if (answer?.httpStatus === HttpStatusCodes.NotFound404) return;
    if (!expectSuccess(answer)) throw new Error('No response from Guilds Service');
  }

  readonly removePlayerFromCurrentGuild = async (playerId: string): Promise<void> => {
    const guild = ownGuildOf(this.store);
    const ask = () => this.guildsService.removePlayerFromGuild(playerId, guild.guildId);
    await changeGuild<unknown>(this.store, guild, ask, () => !guild.findMember(playerId));
    guild.removeMember(playerId);
  };

  /** Somebody else has ended the membership, or the player has while this device was away. */
  private end(guild: GuildModel): void {
    if (guild !== this.givenUp) this.store.setRemovedFromGuild(guild);
    this.exit(guild);
  }

  /** Whoever comes back is a new member. */
  private exit(guild: GuildModel): void {
    this.changes += 1;
    this.store.setCurrentGuildId(null);
    guild.removeMember(this.store.accountId);
    tellMarketing.ofMembership(this.store);
  }

  // At once

  readonly handleMessage = (message: GuildMessage): void => {
    const { action, guildId, memberData } = message;
    if (!guildId || !memberData?.playerId) return;
    const playerId = String(memberData.playerId);
    if (playerId === this.store.accountId) return this.handleOwnMessage(message);
    const guild = this.store.getGuild(Number(guildId));
    if (action === GuildAction.Join) guild?.addMember(memberData);
    if (action === GuildAction.Leave || action === GuildAction.Kick) guild?.removeMember(playerId);
    if (action === GuildAction.Role && memberData.roles) guild?.setRoles(playerId, memberData.roles);
  };

  /** Messages come late, too: the server is asked whether the player is a member now. */
  private handleOwnMessage({ action, guildId, memberData }: GuildMessage): void {
    if (action === GuildAction.Refusal) return this.store.noteRejection(String(guildId));
    if (action === GuildAction.Role && memberData?.roles) {
      return this.store.getGuild(Number(guildId))?.setRoles(this.store.accountId, memberData.roles);
    }
    if (action === GuildAction.Kick) this.store.noteEjection(String(guildId));
    if (action === GuildAction.Leave && Number(guildId) === this.store.currentGuildId) {
      this.givenUp = this.store.currentGuild;
    }
    const isAboutMembership =
      action === GuildAction.Join || action === GuildAction.Leave || action === GuildAction.Kick;
    if (isAboutMembership && !this.isLeaving) void this.setupCurrentUserGuild();
  }

  readonly handleMetaMessage = (message: IGuildMetaData & { readonly guildId?: string | number }): void => {
    const guild = isObject(message) ? this.store.getGuild(Number(message.guildId)) : undefined;
    guild?.updateFromGuildMeta(message);
    if (guild) guild.revision += 1;
    // With the shield its leader may have changed what the message does not hold: text, kind and country.
    const isEdited = guild !== undefined && guild === this.store.currentGuild && isObject(message.guildProfile);
    if (isEdited) this.store.fetchGuildFull(guild.guildId).catch(() => {});
  };
}
