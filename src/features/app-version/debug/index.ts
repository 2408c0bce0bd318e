export { DebugMenuSectionRateMe } from './DebugMenuSectionRateMe';
