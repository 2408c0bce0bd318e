export { DebugMenuSectionTapjoy } from './DebugMenuSectionTapjoy';
