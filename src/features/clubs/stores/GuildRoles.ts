import { DependencyContainer, inject, ServiceTypes } from '@/core/container';
import { GuildRole } from '../models/guildNames';
import type { GuildModel } from '../models/GuildModel';
import { changeGuild } from './askForChange';
import type { GuildsStore } from './GuildsStore';
import { ownGuildOf } from './ownGuildOf';

const { Leader, Officer } = GuildRole;

/** Leaders and officers. Questions are about any club; changes are made to the player's own. */
export class GuildRoles {
  constructor(
    private readonly store: GuildsStore,
    private readonly guildsService = inject(ServiceTypes.Guilds),
  ) {}

  readonly playerHasGuildRole = (playerId: string, guild: GuildModel | null | undefined, role: GuildRole): boolean =>
    guild?.findMember(playerId)?.roles.includes(role) ?? false;

  /** The highest that screens show. */
  readonly getPlayerRole = (playerId: string, guild: GuildModel | null | undefined): GuildRole => {
    const highest = [Leader, Officer].find(role => this.playerHasGuildRole(playerId, guild, role));
    return highest ?? GuildRole.Member;
  };

  readonly addRoleToPlayer = async (playerId: string, role: GuildRole): Promise<void> => {
    const guild = ownGuildOf(this.store);
    const hasRole = () => this.playerHasGuildRole(playerId, guild, role);
    await changeGuild(
      this.store,
      guild,
      () => this.guildsService.addRoleToPlayer(playerId, guild.guildId, role),
      hasRole,
    );
    if (!hasRole()) guild.setRoles(playerId, [...(guild.findMember(playerId)?.roles ?? []), role]);
  };

  readonly removeRoleFromPlayer = async (playerId: string, role: GuildRole): Promise<void> => {
    const guild = ownGuildOf(this.store);
    const hasRole = () => this.playerHasGuildRole(playerId, guild, role);
    const ask = () => this.guildsService.removeRoleFromPlayer(playerId, guild.guildId, role);
    await changeGuild(this.store, guild, ask, () => !hasRole());
    const roles = guild.findMember(playerId)?.roles ?? [];
    if (hasRole())
      guild.setRoles(
        playerId,
        roles.filter(other => other !== role),
      );
  };

  /** Hands the club over to another member. Where a step fails, those before it are taken back: somebody leads in any case. */
  readonly promotePlayerToLeader = async (playerId: string): Promise<void> => {
    const { accountId } = this.store;
    const give = (id: string, role: GuildRole) => () => this.addRoleToPlayer(id, role);
    const take = (id: string, role: GuildRole) => () => this.removeRoleFromPlayer(id, role);
    const wasOfficer = this.playerHasGuildRole(playerId, this.store.currentGuild, Officer);
    const steps = [
      { name: 'add player leader role', run: give(playerId, Leader), undo: take(playerId, Leader) },
      ...(wasOfficer
        ? [{ name: 'remove player officer role', run: take(playerId, Officer), undo: give(playerId, Officer) }]
        : []),
      { name: 'add current user officer role', run: give(accountId, Officer), undo: take(accountId, Officer) },
      { name: 'remove current user leader role', run: take(accountId, Leader), undo: give(accountId, Leader) },
    ];
    for (const [index, { name, run }] of steps.entries()) {
      try {
        await run();
      } catch (error) {
        const message = `${name}: ${JSON.stringify(error)}`;
        DependencyContainer.get(ServiceTypes.Logging).error('GuildsStore promotePlayerToLeader', message);
        for (const { undo } of steps.slice(0, index).toReversed()) await undo().catch(() => {});
        throw error;
      }
    }
  };
}
