import { computed, observable, runInAction, when } from 'mobx';
import { DependencyContainer, DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { insist } from '@/core/life-cycle/insist';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { recordsOf } from '@/core/utils/isObject';
import { UserGroup, type UserModel } from '@/features/players';
import { DeepLinkScreen } from '@/shell/links/vocabulary/DeepLinkScreen';
import { expectSuccess, type GuildMessage, type PendingEntry } from '../models/guildAnswers';
import type { GuildModel } from '../models/GuildModel';
import { GuildAction } from '../models/guildNames';
import { GuildsIconSize, GuildsUtils } from '../models/GuildsUtils';
import { linkToClubs } from '../notices/linkToClubs';
import type { GuildsStore } from './GuildsStore';

const kMessageStart = 'GuildInvite_';

interface NewInvitation {
  readonly createdTimestamp: number;
  readonly guild: GuildModel;
  readonly inviter: UserModel | undefined;
}

/** The clubs that would like to have the player. Each invitation is also a message in the inbox. */
export class PlayerInvites {
  /** By club, also those of players who are blocked. */
  private readonly invites = observable.map<string, PendingEntry>([], { deep: false });
  /** The server has told them since the player is here. */
  @observable accessor areKnown = false;
  private fetches = 0;
  /** Only the latest look goes on after a failure. */
  private looks = 0;
  /** Messages that are being written. */
  private readonly underway = new Set<string>();

  constructor(
    private readonly store: GuildsStore,
    private readonly guildsService = inject(ServiceTypes.Guilds),
    private readonly loginStore = inject(DomainStoreTypes.Login),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly configStore = inject(DomainStoreTypes.Config),
    private readonly userStore = inject(DomainStoreTypes.User),
  ) {}

  forgetPlayer(): void {
    this.areKnown = false;
    this.invites.clear();
    this.underway.clear();
    this.fetches = 0;
    this.looks = 0;
  }

  /** By club. Blocked players reach nobody by way of their clubs. */
  @computed get currentInvites(): ReadonlyMap<string, PendingEntry> {
    const isBlocked = ({ inviterId }: PendingEntry) =>
      this.userStore.getUserByPlid(Number(inviterId))?.isBlockedUser === true;
    return new Map([...this.invites].filter(([, invite]) => !isBlocked(invite)));
  }

  get isInvitesEnabled(): boolean {
    return this.configStore.getBoolean('GuildsInvitesEnabled');
  }
  get inviteExpiryTimeInSec(): number {
    return this.configStore.getNumber('GuildsInviteExpiryTimeInSec');
  }
  /** By when it was sent, in seconds. Observable. */
  readonly isInviteExpired = (createdTimestamp = 0): boolean =>
    (createdTimestamp + this.inviteExpiryTimeInSec) * kSecondInMillis <= TimeUtils.serverNow(kMinuteInMillis);

  readonly hasBeenInvitedByGuild = (guildId: string): boolean => {
    const invite = this.currentInvites.get(guildId);
    return invite !== undefined && !this.isInviteExpired(invite.createdTimestamp);
  };

  readonly fetchAllInvitesForCurrentPlayer = async () => {
    const { currentUserPlid } = this.loginStore;
    if (!currentUserPlid) throw new Error('Unexpected - No plid while fetchAllInvitesForCurrentPlayer');
    const isSamePlayer = samePlayer();
    const turn = ++this.fetches;
    const answer = expectSuccess(await this.guildsService.getAllInvitesForPlayerId(String(currentUserPlid)));
    const invites = recordsOf(answer?.data?.invites);
    await this.findInviters(invites);
    if (answer && isSamePlayer() && turn === this.fetches) {
      runInAction(() => {
        this.invites.replace(invites.map(invite => [String(invite.guildId), invite]));
        this.areKnown = true;
      });
    }
    return answer;
  };

  /** Never fails: the next look tries again. */
  readonly rejectInvitation = async (guildId: string): Promise<void> => {
    this.removeInboxInvitation(guildId);
    await this.guildsService
      .acceptOrDeclineInviteToJoinGuild(this.store.accountId, guildId, false)
      .catch((error: unknown) => this.loggingService.info('GuildsStore rejectInvitation', error));
  };

  /** Its message goes with it. */
  readonly removeInboxInvitation = (guildId: string): void => {
    runInAction(() => this.invites.delete(guildId));
  };

  // In the inbox

  readonly createInviteInboxMessageId = (guildId: string, createdTimestamp = 0): string =>
    `${kMessageStart}${guildId}_${createdTimestamp}`;
  readonly isGuildInvite = (messageId: string): boolean => messageId.startsWith(kMessageStart);

  @computed get validGuildInviteInboxMessageIds(): ReadonlySet<string> {
    const open = [...this.currentInvites].filter(([, { createdTimestamp }]) => !this.isInviteExpired(createdTimestamp));
    return new Set(
      open.map(([guildId, { createdTimestamp }]) => this.createInviteInboxMessageId(guildId, createdTimestamp)),
    );
  }

  /** Learns who has invited the player, and writes a message for each that has none. Asks until it is told. Never fails. */
  readonly pruneAndCreateInboxMessages = (): Promise<void> => {
    const turn = ++this.looks;
    return insist(this.catchUp, {
      isWanted: () => turn === this.looks,
      onFailure: error => this.loggingService.info('GuildsStore pruneAndCreateInboxMessages', error),
    });
  };

  /** The same. Fails where the server does not tell. */
  readonly catchUp = async (): Promise<void> => {
    if (!this.isInvitesEnabled || !this.store.canAsk) return;
    await this.fetchAllInvitesForCurrentPlayer();
    void this.writeMessages();
  };

  private async writeMessages(): Promise<void> {
    const isSamePlayer = samePlayer();
    try {
      await when(() => !isSamePlayer() || DependencyContainer.find(DomainStoreTypes.Inbox)?.messagesUpdated === true);
      if (!isSamePlayer()) return;
      const invites = [...this.currentInvites];
      for (const [guildId, { createdTimestamp }] of invites) {
        if (this.isInviteExpired(createdTimestamp)) void this.rejectInvitation(guildId);
      }
      const open = [...this.currentInvites];
      await this.store.fetchBatchGuilds(open.map(([id]) => Number(id)).filter(id => !this.store.getGuild(id)));
      const written = await Promise.all(open.map(([guildId, invite]) => this.tryAddInviteToInbox(guildId, invite)));
      const [newest] = written.flatMap(each => each ?? []).toSorted((a, b) => b.createdTimestamp - a.createdTimestamp);
      // A notice tells only of the newest invitation: all of them wait in the inbox.
      if (newest && isSamePlayer()) {
        const { guild, inviter } = newest;
        DependencyContainer.get(ServiceTypes.EventEmitter).emit(AppEvents.GuildInviteReceived, { guild, inviter });
      }
    } catch (error) {
      this.loggingService.info('GuildsStore pruneAndCreateInboxMessages', error);
    }
  }

  /** Answers the invitation where the player has not heard of it yet. */
  private async tryAddInviteToInbox(
    guildId: string,
    { createdTimestamp = 0, inviterId }: PendingEntry,
  ): Promise<NewInvitation | undefined> {
    const isSamePlayer = samePlayer();
    const inbox = DependencyContainer.get(DomainStoreTypes.Inbox);
    const id = this.createInviteInboxMessageId(guildId, createdTimestamp);
    if (this.underway.has(id) || inbox.messages.has(id)) return undefined;
    this.underway.add(id);
    try {
      const guild = this.store.getGuild(Number(guildId)) ?? (await this.store.fetchGuildFull(guildId));
      const inviter = this.userStore.getUserByPlid(Number(inviterId));
      if (!guild || !isSamePlayer() || !this.currentInvites.has(guildId)) return undefined;
      inbox.pushToInbox({
        id,
        title: { locStringKey: 'guilds_invite_title', args: [guild.name] },
        message: inviter
          ? { locStringKey: 'guilds_invite_with_inviter', args: [inviter.displayName] }
          : { locStringKey: 'guilds_invite_message', args: [guild.name] },
        ctaText: { locStringKey: 'guilds_invite_cta_text' },
        ctaDeeplink: linkToClubs(DeepLinkScreen.GuildPreview, { qv_guild_id: guildId }),
        imageUrl: GuildsUtils.getGuildsIconUri(guild.guildIcon, GuildsIconSize.Medium),
        startTimestamp: createdTimestamp * kSecondInMillis,
        endTimestamp: (createdTimestamp + this.inviteExpiryTimeInSec) * kSecondInMillis,
        showExpiry: true,
        expiryPrefix: { locStringKey: 'guilds_invite_expiry_prefix' },
      });
      return { createdTimestamp, guild, inviter };
    } catch (error) {
      this.loggingService.log('GuildsStore Error fetching full guild for invite', error);
      return undefined;
    } finally {
      this.underway.delete(id);
    }
  }

  /** Who has invited has to be known first: it may be somebody whom the player has blocked. */
  private async findInviters(invites: readonly PendingEntry[]): Promise<void> {
    const plids = invites.map(({ inviterId }) => Number(inviterId));
    const unknown = plids.filter(plid => plid && !this.userStore.getUserByPlid(plid));
    if (unknown.length > 0) await this.userStore.findUsersByPlids(unknown, UserGroup.Miscellaneous, false, true);
  }

  /** An invitation has come or ended, or the player has used one on another device. */
  readonly handleMessage = ({ action, memberData }: GuildMessage): void => {
    const isAboutInvitation = action === GuildAction.Invitation || action === GuildAction.Join;
    if (isAboutInvitation && String(memberData?.playerId) === this.store.accountId) {
      void this.pruneAndCreateInboxMessages();
    }
  };
}
