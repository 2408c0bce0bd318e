import { runInAction } from 'mobx';
import { DependencyContainer, DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { type GuildAnswer, type GuildRecord, GuildRefusal, isSuccess, isUnsure } from '../models/guildAnswers';
import { GuildsResultCode, type InviteStatus } from '../models/guildNames';
import { GuildsTaxonomy } from '../taxonomy/GuildsTaxonomy';
import { changeGuild, kDone } from './askForChange';
import type { GuildsStore } from './GuildsStore';
import type { Membership } from './Membership';
import { ownGuildOf } from './ownGuildOf';

/** What founding a club costs. */
const kCreateGuildPackageId = 'lrm3_create_guild';

type Answer = Promise<GuildAnswer<GuildRecord> | undefined>;

const economy = () => DependencyContainer.get(DomainStoreTypes.Economy);

/** Founds clubs and changes how they present themselves. Refusals reach the caller as a `GuildRefusal`. */
export class Founding {
  private running: Answer | undefined;

  constructor(
    private readonly store: GuildsStore,
    private readonly membership: Membership,
    private readonly guildsService = inject(ServiceTypes.Guilds),
    private readonly loginStore = inject(DomainStoreTypes.Login),
  ) {}

  forgetPlayer(): void {
    this.running = undefined;
  }

  /** Without it, or without a price, founding is free. */
  get createGuildCoinDeductionPackage() {
    return economy().getPackageModel(kCreateGuildPackageId);
  }

  /** One club at a time: calls that come meanwhile get the same answer. */
  readonly createGuild = (
    name: string,
    description: string,
    inviteStatus: InviteStatus,
    guildIcon: string,
    countryCode: string,
  ): Answer => {
    const running = (this.running ??= this.found([name, description, inviteStatus, guildIcon, countryCode]));
    const end = () => {
      if (this.running === running) this.running = undefined;
    };
    running.then(end, end);
    return running;
  };

  private async found(details: readonly [string, string, InviteStatus, string, string]): Answer {
    const { currentUserPlid } = this.loginStore;
    if (!currentUserPlid) throw new Error('Unexpected - No plid while creating guild');
    const isSamePlayer = samePlayer();
    // What has become of the last attempt is not known yet.
    if (await this.hasFounded()) return kDone;
    const [name, , inviteStatus, guildIcon, countryCode] = details;
    runInAction(() => (this.store.unpaidGuildName = name));
    const ask = () => this.guildsService.createGuild(String(currentUserPlid), ...details);
    const answer: (GuildAnswer<GuildRecord> & { readonly error?: unknown }) | undefined = await ask().catch(
      (error: unknown) => ({ error, httpStatus: 500 }),
    );
    if (!answer || !isSamePlayer()) return undefined;
    if (!isSuccess(answer)) {
      // The answer alone may be lost: then the player has the club, and its name is in use.
      if (answer.code !== GuildsResultCode.InvalidParameters && (await this.hasFounded())) return kDone;
      if (!isUnsure(answer) && isSamePlayer()) runInAction(() => (this.store.unpaidGuildName = null));
      throw answer.error ?? new GuildRefusal(answer);
    }
    const guildId = String(answer.data?.guildId ?? '');
    if (!answer.data || !guildId) return answer;
    GuildsTaxonomy.trackGuildCreate(guildId, countryCode, guildIcon, inviteStatus);
    this.store.getOrCreateGuild(Number(guildId)).updateFromGuildData(answer.data);
    void this.store.handleGuildJoin(guildId);
    await this.pay();
    return answer;
  }

  /** Whether the server knows the club of which the player has not heard. It is paid then. */
  private async hasFounded(): Promise<boolean> {
    const { unpaidGuildName: name } = this.store;
    if (name === null) return false;
    await this.membership.learn().catch(() => {});
    if (!this.isOwn(name)) return false;
    await this.pay();
    return true;
  }

  private isOwn(name: string | null): boolean {
    const { accountId, currentGuild } = this.store;
    return currentGuild?.name === name && currentGuild?.guildCreator?.playerId === accountId;
  }

  /** The player is in the club that they have founded, however the app has learned of it. Observable. */
  readonly isDue = (): boolean => {
    const { canAsk, unpaidGuildName } = this.store;
    const isPriceKnown = () => this.createGuildCoinDeductionPackage !== undefined;
    return unpaidGuildName !== null && canAsk && this.isOwn(unpaidGuildName) && isPriceKnown();
  };

  /** Once. The club stays founded also where the coins cannot be taken. */
  readonly pay = async (): Promise<void> => {
    const { createGuildCoinDeductionPackage: pack } = this;
    if (this.store.unpaidGuildName === null) return;
    runInAction(() => (this.store.unpaidGuildName = null));
    if (!pack?.coin_cost) return;
    try {
      await economy().purchasePackage(pack);
    } catch (error) {
      const tag = `GuildsStore Error when purchasing package with identifier: ${pack.package_identifier}`;
      DependencyContainer.get(ServiceTypes.Logging).error(tag, error);
    }
  };

  readonly editGuild = async (
    description: string,
    inviteStatus: InviteStatus,
    guildIcon: string,
    countryCode: string,
  ): Answer => {
    const guild = ownGuildOf(this.store);
    const wanted = { description, inviteStatus, guildIcon, countryCode };
    const ask = () => this.guildsService.editGuild(guild.guildId, description, inviteStatus, guildIcon, countryCode);
    const isDone = () => Object.entries(wanted).every(([name, value]) => guild[name as keyof typeof wanted] === value);
    const answer = await changeGuild(this.store, guild, ask, isDone);
    if (!answer) return undefined;
    if (answer !== kDone && answer.code !== GuildsResultCode.UpdateSuccess) throw new GuildRefusal(answer);
    GuildsTaxonomy.trackGuildCreate(guild.guildId, countryCode, guildIcon, inviteStatus, true);
    if (answer.data) guild.updateFromGuildData(answer.data);
    return answer;
  };
}
