/** The sections of the shared rooms. */
export { DebugMenuSectionAppInfo } from './DebugMenuSectionAppInfo';
export { DebugMenuSectionBugsnag } from './DebugMenuSectionBugsnag';
export { DebugMenuSectionDialogs } from './DebugMenuSectionDialogs';
export { DebugMenuSectionStartPage } from './DebugMenuSectionStartPage';
