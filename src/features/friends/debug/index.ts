export { DebugMenuSectionIncentivizedFbConnect } from './DebugMenuSectionIncentivizedFbConnect';
export { DebugMenuSectionShareableMoments } from './DebugMenuSectionShareableMoments';
export { DebugMenuSectionTieredReferrals } from './DebugMenuSectionTieredReferrals';
