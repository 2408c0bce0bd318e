export { DebugMenuSectionChallenges } from './DebugMenuSectionChallenges';
