export { DebugMenuSectionWeeklyNotice } from './DebugMenuSectionWeeklyNotice';
export { DebugMenuSectionChallenges } from './DebugMenuSectionChallenges';
