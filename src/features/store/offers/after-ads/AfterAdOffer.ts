import { TimeUtils } from '@/core/time/TimeUtils';
import type { InAppDialogConfig } from '@/features/comms';

export const AfterAdOfferType = {
  /** A dialog that the servers describe. */
  iad: 'iad',
  /** A package of the store. */
  iap: 'iap',
  /** The season pass, in which there are no ads. */
  rewardPass: 'reward_pass',
} as const;
export type AfterAdOfferType = (typeof AfterAdOfferType)[keyof typeof AfterAdOfferType];

interface PackageOfferConfig {
  /** The first that there is. */
  readonly package_ids?: readonly string[];
  readonly badge_text?: string;
  /** Above the picture, in points. */
  readonly iap_image_top_whitespace?: number;
}

/** As the experiment sends it. */
export interface AfterAdOffer {
  readonly identifier: string;
  readonly offer_type: AfterAdOfferType;
  /** Together with the other one. */
  readonly schedule_start?: string;
  readonly schedule_finish?: string;
  readonly iapOfferConfig?: PackageOfferConfig;
  readonly iadOfferConfig?: Partial<InAppDialogConfig>;
}

export function isInSeason({ schedule_start, schedule_finish }: AfterAdOffer): boolean {
  if (!schedule_start || !schedule_finish) return true;
  const now = TimeUtils.serverTime;
  return now >= Date.parse(schedule_start) && now <= Date.parse(schedule_finish);
}
