/*
 * Puts the ticket displays of two energy types on one page, with buttons that change what they
 * show. The set-up calls run once on import, ahead of the first render. Pressing an amount passes
 * its number to setTickets for the type of that section, and the meter and wallets are given no
 * amount as a prop. Spending is announced as an event that carries a screen position, while
 * refills open through the energy screen store.
 */
import { useRef } from 'react';
import { type HostInstance, StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { measureInWindowAsync } from '@/core/utils/measureAsync';
import { registerEconomyControls } from '@/features/economy/controls/registerControls';
import EnergyWallet from '@/features/energy/controls/EnergyWallet';
import QuickPlayEnergyMeter from '@/features/energy/controls/QuickPlayEnergyMeter';
import type { GetEnergyDialogProps } from '@/features/energy/dialogs/GetEnergyDialog';
import { EnergyType } from '@/features/energy/models/EnergyType';
import { semantic } from '@/ui/theme/tokens';
import { Openers } from './frame/Openers';
import { bindTickets, setTickets } from './frame/sampleTickets';
import { State, States } from './frame/States';

// Runs at import, so it is done before any meter or wallet below mounts.
bindTickets();
registerEconomyControls();

const { QuickPlayEvent, SoloSeriesEnergy } = EnergyType;

/**
 * The keys double as button labels and as the lookup in onOpen, which is why the non-null
 * assertion there holds.
 */
const refills: Record<string, GetEnergyDialogProps> = {
  'solo series': { energyType: SoloSeriesEnergy },
  'two are enough': { energyType: SoloSeriesEnergy, requiredAmountToPlay: 2, lowOnTickets: true },
  'quick play': { energyType: QuickPlayEvent },
};

/**
 * Labels and ticket counts in one: pressing 'a full set' looks up 5 and hands that to setTickets.
 */
const amounts = { none: 0, three: 3, 'a full set': 5, eight: 8 };

/** What players have of tickets, and where they get more. */
export default function Tickets() {
  const energyUIStore = DependencyContainer.get(ScreenStoreTypes.Energy);
  const eventEmitterService = DependencyContainer.get(ServiceTypes.EventEmitter);
  const target = useRef<HostInstance>(null);
  const spend = async () => {
    // Measured at each press, not at mount, so the position still fits after the page has
    // scrolled. The ref sits on the View around the button and is filled by the time anyone can
    // press.
    const iconPosition = await measureInWindowAsync(target.current);
    eventEmitterService.emitWithType(AppEvents.QuickPlayEnergySpent, { cost: 1, iconPosition });
  };
  return (
    <>
      <States title="Quick play" background={semantic.velvet[0]}>
        <View style={styles.meter}>
          <QuickPlayEnergyMeter />
        </View>
        <Openers
          names={Object.keys(amounts)}
          onOpen={name => void setTickets(QuickPlayEvent, amounts[name as keyof typeof amounts])}
        />
        <View ref={target}>
          <Openers names={['play for one']} onOpen={() => void spend()} />
        </View>
      </States>
      <States title="Solo ladder" background={semantic.velvet[0]}>
        <State>
          <EnergyWallet energyType={SoloSeriesEnergy} />
        </State>
        <State>
          <EnergyWallet isMiniWallet energyType={SoloSeriesEnergy} />
        </State>
        <Openers
          names={Object.keys(amounts)}
          onOpen={name => void setTickets(SoloSeriesEnergy, amounts[name as keyof typeof amounts])}
        />
      </States>
      <States title="Refills">
        <Openers names={Object.keys(refills)} onOpen={name => void energyUIStore.showGetEnergyDialog(refills[name]!)} />
      </States>
    </>
  );
}

const styles = StyleSheet.create({ meter: { zIndex: 1, width: '100%' } });
