import { Image, StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { FontNames, Fonts, MainColors, NeutralColors } from '@/ui/theme/tokens';

export const guests = ['friends', 'rivals', 'faces', 'family', 'bookworms'] as const;

/** A game that nobody plays yet, and for whom it is. */
export const FreeSeat = ({ guest }: { guest: (typeof guests)[number] }) => (
  <View style={styles.row}>
    <Image source={Images[`icon_seat_${guest}`]} />
    <View style={styles.texts}>
      <Text style={styles.guest}>{loc(`placeholder_home_seat_${guest}`)}</Text>
      <Text style={styles.note}>{loc('placeholder_home_free_seat')}</Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    minHeight: 76,
    paddingVertical: 10,
    paddingLeft: 19,
    paddingRight: 12,
    borderTopWidth: 1,
    borderTopColor: MainColors.cellDivider,
  },
  texts: { flex: 1, gap: 1 },
  guest: { fontFamily: FontNames.museo700, fontSize: 17, lineHeight: 21, color: NeutralColors.quillInk },
  note: { ...Fonts.label2, color: NeutralColors.slate },
});
