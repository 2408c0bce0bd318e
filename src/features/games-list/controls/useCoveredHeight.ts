import { useHeldRoom } from '@/ui/layout/HeldRoomStore';
import { shownHeadsUpCard } from '../models/shownHeadsUpCard';

/** How far the card at home's upper end hangs over what follows, in points. For observers. */
export const useCoveredHeight = (): number => useHeldRoom('HeadsUpCardOverGames', shownHeadsUpCard()?.cover ?? 0);
