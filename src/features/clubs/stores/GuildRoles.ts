import { DependencyContainer, inject, ServiceTypes } from '@/core/container';
import { expectSuccess } from '../models/guildAnswers';
import { GuildRole } from '../models/guildNames';
import type { GuildModel } from '../models/GuildModel';
import type { GuildsStore } from './GuildsStore';

/** Who has a say in a club. All but the questions is about the player's own. */
export class GuildRoles {
  constructor(
    private readonly store: GuildsStore,
    private readonly guildsService = inject(ServiceTypes.Guilds),
  ) {}

  readonly playerHasGuildRole = (playerId: string, guild: GuildModel | null, role: GuildRole): boolean =>
    guild?.findMember(playerId)?.roles.includes(role) ?? false;

  /** The highest that screens show. */
  readonly getPlayerRole = (playerId: string, guild: GuildModel | null): GuildRole => {
    const highest = [GuildRole.Leader, GuildRole.Officer].find(role => this.playerHasGuildRole(playerId, guild, role));
    return highest ?? GuildRole.Member;
  };

  readonly addRoleToPlayer = async (playerId: string, role: GuildRole): Promise<void> => {
    const guild = this.findGuild();
    expectSuccess(await this.guildsService.addRoleToPlayer(playerId, guild.guildId, role));
    const roles = guild.findMember(playerId)?.roles ?? [];
    if (!roles.includes(role)) guild.setRoles(playerId, [...roles, role]);
  };

  readonly removeRoleFromPlayer = async (playerId: string, role: GuildRole): Promise<void> => {
    const guild = this.findGuild();
    expectSuccess(await this.guildsService.removeRoleFromPlayer(playerId, guild.guildId, role));
    const roles = guild.findMember(playerId)?.roles ?? [];
    if (roles.includes(role))
      guild.setRoles(
        playerId,
        roles.filter(other => other !== role),
      );
  };

  /** Hands the club over to another member. A step that fails ends it, so that somebody leads in any case. */
  readonly promotePlayerToLeader = async (playerId: string): Promise<void> => {
    const { accountId } = this.store;
    const steps: readonly (readonly [name: string, run: () => Promise<void>])[] = [
      ['add player leader role', () => this.addRoleToPlayer(playerId, GuildRole.Leader)],
      ['remove player officer role', () => this.removeOfficer(playerId)],
      ['add current user officer role', () => this.addRoleToPlayer(accountId, GuildRole.Officer)],
      ['remove current user leader role', () => this.removeRoleFromPlayer(accountId, GuildRole.Leader)],
    ];
    for (const [name, run] of steps) {
      try {
        await run();
      } catch (error) {
        const message = `${name}: ${JSON.stringify(error)}`;
        DependencyContainer.get(ServiceTypes.Logging).error('GuildsStore promotePlayerToLeader', message);
        throw error;
      }
    }
  };

  private async removeOfficer(playerId: string): Promise<void> {
    const isOfficer = this.playerHasGuildRole(playerId, this.store.currentGuild, GuildRole.Officer);
    if (isOfficer) await this.removeRoleFromPlayer(playerId, GuildRole.Officer);
  }

  private findGuild(): GuildModel {
    const { currentGuild } = this.store;
    if (!currentGuild) throw new Error('No current guild');
    return currentGuild;
  }
}
