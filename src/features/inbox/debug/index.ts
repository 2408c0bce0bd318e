export { DebugMenuSectionInbox } from './DebugMenuSectionInbox';
