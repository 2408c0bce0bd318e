import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import type { GuildModel } from '../models/GuildModel';

/**
 * Says at a club's button why the club can't be joined. `event` opens the tooltip there. After a request that went out
 * (`hasAsked`) only the first one's note comes: that no other may follow today would read as a refusal.
 */
export function explainJoining(guild: GuildModel, event: string, hasAsked = false): void {
  const { hasSeenGuildsFirstJoinRequest, joinGuildTooltipErrorText } = DependencyContainer.get(ScreenStoreTypes.Guilds);
  const isWaiting = DependencyContainer.get(DomainStoreTypes.Guilds).isRequestingToJoinGuild(guild);
  if (hasAsked && (hasSeenGuildsFirstJoinRequest || !isWaiting)) return;
  const tooltipText = joinGuildTooltipErrorText(guild);
  const request = { tooltipText, ignoreExecuteTooltip: true, bypassPopupStore: true };
  if (tooltipText) DependencyContainer.get(ServiceTypes.EventEmitter).emitWithType(event, request);
}
