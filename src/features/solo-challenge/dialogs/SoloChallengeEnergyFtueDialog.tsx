import { Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { TimeUtils } from '@/core/time/TimeUtils';
import { EnergyType } from '@/features/energy';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { useDependency } from '@/ui/hooks/useDependency';
import '../texts/soloChallengeTexts';

/** What tickets are for, and that they grow back. */
export default function SoloChallengeEnergyFtueDialog() {
  const energy = useDependency(DomainStoreTypes.Energy).getOrAddModel(EnergyType.SoloSeriesEnergy);
  return (
    <StandardDialog
      topOverflowContent={<Image source={Images.sc_ticket_large} style={styles.ticket} />}
      title={loc('solo_series_tickets_title')}
      message={sprintf(
        loc('solo_series_tickets_message'),
        TimeUtils.getLocalizedLongTimeIntervalText(energy.regenerationRate),
      )}
      buttonText={loc('lrm3_solo_series_great')}
    />
  );
}

const styles = StyleSheet.create({ ticket: { transform: [{ rotate: '-5deg' }] } });
