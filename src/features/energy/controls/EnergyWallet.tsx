import { observer } from 'mobx-react-lite';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { Wallet } from '@/ui/controls/Wallet';
import { EnergyType } from '../models/EnergyType';
import { smallTicketImage } from './ticketImages';

interface EnergyWalletProps {
  energyType: EnergyType;
  isMiniWallet?: boolean;
  /** In place of the refill. */
  onWalletPress?: () => unknown;
  /** For the refill: from where it was opened. */
  taxonomyFrom?: string;
  taxonomyAttribute?: string;
  style?: StyleProp<ViewStyle>;
}

/** The player's tickets of one kind, which lead to more. */
export default observer(function EnergyWallet(props: EnergyWalletProps) {
  const { energyType, isMiniWallet = false, onWalletPress, taxonomyAttribute, taxonomyFrom, style } = props;
  const energyStore = DependencyContainer.get(DomainStoreTypes.Energy);
  const energyUIStore = DependencyContainer.get(ScreenStoreTypes.Energy);
  const refill = () => energyUIStore.showGetEnergyDialog({ energyType, taxonomyFrom, taxonomyAttribute });
  const large = isMiniWallet ? undefined : styles;
  const count = energyStore.energy(energyType);
  const most = energyStore.maxEnergy(energyType);
  return (
    <Wallet
      iconSource={smallTicketImage(energyType)}
      name={loc(energyType === EnergyType.QuickPlayEvent ? 'quick_play_ticket' : 'solo_series_energy', { count: 2 })}
      text={large && most > 0 ? `${count}/${most}` : count}
      onPress={onWalletPress ?? refill}
      style={[large?.pill, style]}
      iconStyle={large?.ticket}
      textStyle={large?.count}
      ctaStyle={large?.plus}
    />
  );
});

const styles = StyleSheet.create({
  pill: { width: 110, height: 34, paddingRight: 5, borderRadius: 17 },
  ticket: { width: 48, height: 40, marginLeft: -6 },
  count: { fontSize: 17 },
  plus: { width: 25, height: 25 },
});
