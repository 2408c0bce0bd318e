import { Image, StyleSheet, Text, View, type ImageSourcePropType, type StyleProp, type ViewStyle } from 'react-native';
import { FittingText } from '../platform/FittingText';
import { FontNames, MainColors, NeutralColors } from '../theme/tokens';
import { BetterTouchableOpacity } from './BetterTouchableOpacity';
import type { PressHandler } from './TouchableHandle';

export interface GenericSelectableCellProps {
  onPress?: PressHandler | undefined;
  image: ImageSourcePropType;
  title: string;
  subtitle: string;
  style?: StyleProp<ViewStyle>;
  /** The line below, where another cell follows. */
  includeDivider?: boolean;
}

/** A row of a list that can be chosen: a picture, a title and what there is to say about it. */
export const GenericSelectableCell = ({
  onPress,
  image,
  title,
  subtitle,
  style,
  includeDivider = true,
}: GenericSelectableCellProps) => (
  <BetterTouchableOpacity activeOpacity={0.5} debounceDuration={250} onPress={onPress} style={[styles.row, style]}>
    <Image source={image} resizeMode="contain" style={styles.picture} />
    <View style={[styles.texts, includeDivider && styles.divider]}>
      <FittingText numberOfLines={1} minimumFontScale={0.5} ellipsizeMode="tail" style={styles.title}>
        {title}
      </FittingText>
      <Text numberOfLines={2} style={styles.subtitle}>
        {subtitle}
      </Text>
    </View>
  </BetterTouchableOpacity>
);

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', backgroundColor: MainColors.cardBackground },
  picture: { width: 62, height: 62, marginTop: 9, marginBottom: 8, marginLeft: 16, marginRight: 5 },
  texts: { flex: 1, height: '100%', justifyContent: 'center', paddingRight: 12 },
  divider: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: MainColors.cellDivider },
  title: { fontFamily: FontNames.museo300, fontSize: 22, color: NeutralColors.quillInk, textAlign: 'left' },
  subtitle: {
    fontFamily: FontNames.museo300,
    fontSize: 16,
    lineHeight: 18,
    color: NeutralColors.slate,
    textAlign: 'left',
  },
});
