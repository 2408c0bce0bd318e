import { StyleSheet, Text, View } from 'react-native';
import { FontNames, MainColors, NeutralColors } from '@/ui/theme/tokens';

/** The shape of a game that nobody plays yet. */
export const FreeSeat = ({ title }: { title: string }) => (
  <View style={styles.row}>
    <View style={styles.picture} />
    <View style={styles.texts}>
      <Text style={styles.title}>{title}</Text>
      <View style={styles.line} />
    </View>
  </View>
);

const kPicture = 46;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    height: 72,
    paddingLeft: 17,
    paddingRight: 12,
    borderTopWidth: 1,
    borderTopColor: MainColors.cellDivider,
  },
  picture: {
    width: kPicture,
    height: kPicture,
    borderWidth: 2,
    borderStyle: 'dashed',
    borderColor: NeutralColors.gray,
    borderRadius: kPicture / 2,
    backgroundColor: NeutralColors.downFeather,
  },
  texts: { flex: 1, gap: 6 },
  title: { fontFamily: FontNames.museo500, fontSize: 16, color: NeutralColors.slate },
  line: { width: '55%', height: 10, borderRadius: 5, backgroundColor: NeutralColors.titanium },
});
