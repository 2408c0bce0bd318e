import type { Ref } from 'react';
import { type HostInstance, Image, StyleSheet, Text, View } from 'react-native';
import { loc } from '@/core/text/loc';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import type { EnergyType } from '../models/EnergyType';
import '../texts/energyTexts';
import { largeTicketImage } from './ticketImages';

interface LargeTicketProps {
  energyType: EnergyType;
  count: number;
  ticketRef?: Ref<HostInstance>;
}

export const kLargeTicket = { width: 190, height: 131 };

/** How many tickets there are, on one of them. */
const LargeTicket = ({ count, energyType, ticketRef }: LargeTicketProps) => (
  <View
    ref={ticketRef}
    accessible
    role="img"
    aria-label={`${loc('lrm3_quick_play_event_get_energy_you_have')} ${count}`}
    collapsable={false}
    style={styles.ticket}
  >
    <Image source={largeTicketImage(energyType)} style={styles.picture} />
    <Text allowFontScaling={false} adjustsFontSizeToFit numberOfLines={1} style={styles.count}>
      {count}
    </Text>
  </View>
);
export default LargeTicket;

const styles = StyleSheet.create({
  ticket: { ...kLargeTicket, filter: 'drop-shadow(0 8px 12px rgba(10,2,40,0.45))' },
  picture: { width: '100%', height: '100%' },
  /** On the free part of the ticket, and turned like it. */
  count: {
    position: 'absolute',
    top: 28,
    left: 78,
    width: 82,
    fontFamily: FontNames.museo700,
    fontSize: 58,
    lineHeight: 68,
    textAlign: 'center',
    color: NeutralColors.white,
    transform: [{ rotate: '-5deg' }],
  },
});
