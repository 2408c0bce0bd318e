import { AppInfoService } from '@/core/build/AppInfoService';
import { inject, ServiceTypes } from '@/core/container';
import { RetryPolicy } from '@/core/servers/RetryPolicy';
import type { BadgeRecord } from './models/BadgeModel';
import { BadgeType } from './models/BadgeType';

/** A badge in a player's list. */
export interface AwardedBadge extends BadgeRecord {
  readonly inventory_item?: { readonly awarded_at?: string };
}

/** Tells which badges players have. */
export class BadgeService {
  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly pyxoService = inject(ServiceTypes.Pyxo),
  ) {}

  /** Null where the last answer is younger than `freshnessInterval`, in seconds. */
  async fetchBadgesForUser(userId: number, freshnessInterval: number) {
    try {
      const response = await this.pyxoService.get<{ readonly badges?: readonly AwardedBadge[] }>({
        service: AppInfoService.hubixServer(),
        method: 'badges',
        params: { badge_types: Object.keys(BadgeType).join(), user_id: userId },
        freshnessInterval,
        retryPolicy: RetryPolicy.None,
      });
      if (!response) return null;
      this.loggingService.info('BadgeService', 'fetchBadgesForUser', response.data);
      return response.data;
    } catch (error) {
      this.loggingService.error('BadgeService fetchBadgesForUser', error);
      throw error;
    }
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    BadgeService: BadgeService;
  }
}
