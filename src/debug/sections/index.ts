/** The sections of the shared rooms. */
export { DebugMenuSectionAppIcon } from './DebugMenuSectionAppIcon';
export { DebugMenuSectionAppInfo } from './DebugMenuSectionAppInfo';
export { DebugMenuSectionBugsnag } from './DebugMenuSectionBugsnag';
export { DebugMenuSectionConfig } from './DebugMenuSectionConfig';
export { DebugMenuSectionDeviceInfo } from './DebugMenuSectionDeviceInfo';
export { DebugMenuSectionDialogs } from './DebugMenuSectionDialogs';
export { DebugMenuSectionInlineNotifications } from './DebugMenuSectionInlineNotifications';
export { DebugMenuSectionNetworkCalls } from './DebugMenuSectionNetworkCalls';
export { DebugMenuSectionOptimizations } from './DebugMenuSectionOptimizations';
export { DebugMenuSectionPbrService } from './DebugMenuSectionPbrService';
export { DebugMenuSectionPerformance } from './DebugMenuSectionPerformance';
export { DebugMenuSectionPopups } from './DebugMenuSectionPopups';
export { DebugMenuSectionRules } from './DebugMenuSectionRules';
export { DebugMenuSectionSounds } from './DebugMenuSectionSounds';
export { DebugMenuSectionStartPage } from './DebugMenuSectionStartPage';
export { DebugMenuSectionStorage } from './DebugMenuSectionStorage';
export { DebugMenuSectionTrack } from './DebugMenuSectionTrack';
