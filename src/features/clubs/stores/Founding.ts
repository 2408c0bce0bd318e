import { DependencyContainer, DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { expectSuccess, GuildRefusal, type GuildAnswer, type GuildRecord } from '../models/guildAnswers';
import { GuildsResultCode, type InviteStatus } from '../models/guildNames';
import { GuildsTaxonomy } from '../taxonomy/GuildsTaxonomy';
import type { GuildsStore } from './GuildsStore';

/** What founding a club costs. */
export const kCreateGuildPackageId = 'lrm3_create_guild';

const economy = () => DependencyContainer.get(DomainStoreTypes.Economy);

/** Founds clubs and changes how they present themselves. Refusals reach the caller as a `GuildRefusal`. */
export class Founding {
  constructor(
    private readonly store: GuildsStore,
    private readonly guildsService = inject(ServiceTypes.Guilds),
    private readonly loginStore = inject(DomainStoreTypes.Login),
  ) {}

  /** Without it, or without a price, founding is free. */
  get createGuildCoinDeductionPackage() {
    return economy().getPackageModel(kCreateGuildPackageId);
  }

  readonly createGuild = async (
    name: string,
    description: string,
    inviteStatus: InviteStatus,
    guildIcon: string,
    countryCode: string,
  ): Promise<GuildAnswer<GuildRecord> | undefined> => {
    const { currentUserPlid } = this.loginStore;
    if (!currentUserPlid) throw new Error('Unexpected - No plid while creating guild');
    const details = [name, description, inviteStatus, guildIcon, countryCode] as const;
    const answer = expectSuccess(await this.guildsService.createGuild(String(currentUserPlid), ...details));
    const guildId = String(answer?.data?.guildId ?? '');
    if (!answer?.data || !guildId) return answer;
    GuildsTaxonomy.trackGuildCreate(guildId, countryCode, guildIcon, inviteStatus);
    this.store.getOrCreateGuild(Number(guildId)).updateFromGuildData(answer.data);
    void this.store.handleGuildJoin(guildId);
    await this.pay();
    return answer;
  };

  /** The club stays founded also where the coins cannot be taken. */
  private async pay(): Promise<void> {
    const { createGuildCoinDeductionPackage: pack } = this;
    if (!pack?.coin_cost) return;
    try {
      await economy().purchasePackage(pack);
    } catch (error) {
      const tag = `GuildsStore Error when purchasing package with identifier: ${pack.package_identifier}`;
      DependencyContainer.get(ServiceTypes.Logging).error(tag, error);
    }
  }

  readonly editGuild = async (
    description: string,
    inviteStatus: InviteStatus,
    guildIcon: string,
    countryCode: string,
  ): Promise<GuildAnswer<GuildRecord> | undefined> => {
    const { currentGuild } = this.store;
    if (!currentGuild) throw new Error('No current guild');
    const { guildId } = currentGuild;
    const answer = await this.guildsService.editGuild(guildId, description, inviteStatus, guildIcon, countryCode);
    if (!answer) return undefined;
    if (answer.code !== GuildsResultCode.UpdateSuccess) throw new GuildRefusal(answer);
    GuildsTaxonomy.trackGuildCreate(guildId, countryCode, guildIcon, inviteStatus, true);
    if (answer.data) currentGuild.updateFromGuildData(answer.data);
    return answer;
  };
}
