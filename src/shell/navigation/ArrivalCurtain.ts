import { featurePart } from '@/ui/featurePart';

/** Covers the player's screens after a sign-in until home is ready. It loads while they sign in. */
export const ArrivalCurtain = featurePart<{ readonly isSignedIn: boolean }>('ArrivalCurtain');
