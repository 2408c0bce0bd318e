export { DebugMenuSectionAfterAdOffers } from './DebugMenuSectionAfterAdOffers';
