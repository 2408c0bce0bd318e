/*
 * Explains tickets with one large ticket that carries the player's present count and a message
 * that says how long they take to grow back. Both values come from the energy store. The single
 * button has no handler, so callers get no answer from it.
 */
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { TimeUtils } from '@/core/time/TimeUtils';
import { EnergyType, LargeTicket } from '@/features/energy';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import '../texts/soloChallengeTexts';

const { SoloSeriesEnergy } = EnergyType;

/** What tickets are for, and that they grow back. */
export default function SoloChallengeEnergyFtueDialog() {
  const energyStore = DependencyContainer.get(DomainStoreTypes.Energy);
  // The component is not an observer: rate and count are those of its last render.
  const { regenerationRate } = energyStore.getOrAddModel(SoloSeriesEnergy);
  return (
    <StandardDialog
      topOverflowContent={<LargeTicket energyType={SoloSeriesEnergy} count={energyStore.energy(SoloSeriesEnergy)} />}
      title={loc('solo_series_tickets_title')}
      message={sprintf(
        loc('solo_series_tickets_message'),
        TimeUtils.getLocalizedLongTimeIntervalText(regenerationRate),
      )}
      buttonText={loc('lrm3_solo_series_great')}
    />
  );
}
