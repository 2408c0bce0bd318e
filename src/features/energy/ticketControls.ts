/** Controls of tickets for the screens of other features. Each loads when it is first drawn. */
import { featurePart } from '@/ui/featurePart';

export type { EnergySpentEvent } from './controls/QuickPlayEnergyMeter';

/** How many tickets of a kind there are, and the way to more. */
export const EnergyWallet = featurePart('EnergyWallet', () => import('./controls/EnergyWallet'));

/** The same for quick play, with a place for each ticket. Those that `QuickPlayEnergySpent` takes fly out of it. */
export const QuickPlayEnergyMeter = featurePart(
  'QuickPlayEnergyMeter',
  () => import('./controls/QuickPlayEnergyMeter'),
);

/** A number on a large ticket, over a dialog's edge. */
export const LargeTicket = featurePart('LargeTicket', () => import('./controls/LargeTicket'));
