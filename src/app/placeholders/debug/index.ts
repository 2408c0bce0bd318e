/** Sections that show what works already and has no feature yet to show it. */
export { DebugMenuSectionWebPages } from './DebugMenuSectionWebPages';
