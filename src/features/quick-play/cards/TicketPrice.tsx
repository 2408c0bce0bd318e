import { Image, StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import { numberText } from '@/core/text/numberText';
import { FontNames } from '@/ui/theme/tokens';
import { CardButtonColors, QuickPlayColors } from '../featureColours';

/** What a game costs, on the button that begins it. */
export const TicketPrice = ({ price }: { price: number }) => (
  <View style={styles.pill}>
    <Image source={Images.qpe_icon_ticket_small} resizeMode="contain" style={styles.ticket} />
    <Text allowFontScaling={false} style={styles.text}>
      {numberText(price)}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 3,
    height: 28,
    paddingLeft: 5,
    paddingRight: 10,
    borderRadius: 14,
    backgroundColor: QuickPlayColors.price,
  },
  ticket: { width: 31, height: 26 },
  text: { fontFamily: FontNames.museo700, fontSize: 17, color: CardButtonColors.fontColor },
});
