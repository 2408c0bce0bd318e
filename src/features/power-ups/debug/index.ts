export { DebugMenuSectionOutOfPowerUps } from './DebugMenuSectionOutOfPowerUps';
