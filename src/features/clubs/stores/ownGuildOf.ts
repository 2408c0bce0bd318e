import type { GuildModel } from '../models/GuildModel';
import type { GuildsStore } from './GuildsStore';

/** For what only members can do: fails where the player has no club. */
export function ownGuildOf({ currentGuild }: GuildsStore): GuildModel {
  if (!currentGuild) throw new Error('No current guild');
  return currentGuild;
}
