import { AppInfoService } from '@/core/build/AppInfoService';
import { RewardDrawerColors } from '../featureColours';

/** The drawer's colours in this edition. */
export function rewardDrawerColors() {
  if (AppInfoService.isLorimo1()) return RewardDrawerColors.lrm1;
  return AppInfoService.isLorimo2() ? RewardDrawerColors.lrm2 : RewardDrawerColors.lrm3;
}
