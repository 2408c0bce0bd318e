export { DebugMenuSectionIncentivizedFbConnect } from './DebugMenuSectionIncentivizedFbConnect';
export { DebugMenuSectionTieredReferrals } from './DebugMenuSectionTieredReferrals';
