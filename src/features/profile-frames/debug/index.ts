export { DebugMenuSectionProfileFrames } from './DebugMenuSectionProfileFrames';
