import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import type { GuildModel } from '../models/GuildModel';

/** For the marketing service, which hears of one in two weeks. */
export function countClubView(guild: GuildModel): void {
  DependencyContainer.find(DomainStoreTypes.Braze)
    ?.trackGuildScreenViewed(guild)
    .catch((error: unknown) => DependencyContainer.get(ServiceTypes.Logging).info('countClubView', error));
}
