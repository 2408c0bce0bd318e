export { DebugMenuSectionTapjoy } from './DebugMenuSectionTapjoy';
export { DebugMenuSectionWatchToEarnPowerups } from './DebugMenuSectionWatchToEarnPowerups';
