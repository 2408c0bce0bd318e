export { DebugMenuSectionIncentivizedFbConnect } from './DebugMenuSectionIncentivizedFbConnect';
