import { observer } from 'mobx-react-lite';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import type { DebugMenuStores } from '@/debug/DebugMenuStores';
import { DebugMenuHorizontalMapCell } from '@/debug/menu/DebugMenuHorizontalMapCell';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';
import { useEnergyCountdown } from '../controls/useEnergyCountdown';
import { GetEnergyDialog } from '../dialogs/GetEnergyDialog';
import { EnergyType } from '../models/EnergyType';

const { SoloSeriesEnergy } = EnergyType;
const switched = (isOn: boolean | undefined) => (isOn ? 'Enabled' : 'Disabled');

/** Tickets of each kind, and how to get more. */
export class DebugMenuSectionEnergy {
  static createSection({ dialogUIStore, energyStore }: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Energy');
    const quickPlay = DependencyContainer.find(DomainStoreTypes.QuickPlayEvents);
    const soloSeries = DependencyContainer.find(DomainStoreTypes.SoloChallenge);
    section.addCellModel({ title: `QPE Energy is ${switched(quickPlay?.isEnabled)}`, priority: 2 });
    section.addCellModel({
      title: `Solo Series Energy is ${switched(soloSeries?.isSoloSeriesEnergyEnabled)}`,
      priority: 1,
    });
    for (const [name, type] of Object.entries(EnergyType)) {
      if (!energyStore.energyModel(type)) continue;
      section.addCell(Object.assign(() => <Balance name={name} type={type} />, { title: name, priority: 0 }));
    }
    section.addCellModel({
      title: 'Refill energy (Solo)',
      onPress: () => energyStore.purchaseEnergy(SoloSeriesEnergy),
      priority: -1,
    });
    section.addCellModel({
      title: 'Show Get Energy Dialog',
      onPress: () => void dialogUIStore.show(() => <GetEnergyDialog energyType={SoloSeriesEnergy} />),
      priority: -2,
    });
    return section;
  }
}

const Balance = observer(({ name, type }: { name: string; type: EnergyType }) => {
  const energyStore = DependencyContainer.get(DomainStoreTypes.Energy);
  const rows = {
    'Energy Type': name,
    'Current Amount': energyStore.energy(type),
    'Max Energy': energyStore.maxEnergy(type),
    'Next Time': useEnergyCountdown(type) ?? 'NA',
    'Refill Cost': energyStore.energyRefillCoinCost(type),
  };
  return <DebugMenuHorizontalMapCell title={name} data={new Map(Object.entries(rows))} />;
});
