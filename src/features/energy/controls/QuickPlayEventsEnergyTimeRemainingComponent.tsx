import { observer } from 'mobx-react-lite';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { loc } from '@/core/text/loc';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { EnergyType } from '../models/EnergyType';
import '../texts/energyTexts';
import { useEnergyCountdown } from './useEnergyCountdown';

/** When the next ticket for quick play comes. */
export const QuickPlayEventsEnergyTimeRemainingComponent = observer(({ styles }: { styles?: StyleProp<TextStyle> }) => (
  <FittingText numberOfLines={1} style={[line.text, styles]}>
    {useEnergyCountdown(EnergyType.QuickPlayEvent) ?? loc('lrm3_quick_play_events_full_energy')}
  </FittingText>
));

const line = StyleSheet.create({
  text: { fontFamily: FontNames.museo500, fontSize: 13, textAlign: 'center', color: NeutralColors.white },
});
