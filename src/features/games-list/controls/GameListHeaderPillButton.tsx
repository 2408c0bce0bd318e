import { StyleSheet, type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors, PrimaryColors } from '@/ui/theme/tokens';

interface GameListHeaderPillButtonProps {
  text: string;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** Says what a press on its row does. */
export const GameListHeaderPillButton = ({ text, style, textStyle }: GameListHeaderPillButtonProps) => (
  <View style={[styles.pill, style]}>
    <FittingText numberOfLines={1} style={[styles.text, textStyle]}>
      {text}
    </FittingText>
  </View>
);

const kHeight = 22;

const styles = StyleSheet.create({
  pill: {
    alignItems: 'center',
    justifyContent: 'center',
    height: kHeight,
    paddingHorizontal: 10,
    borderRadius: kHeight / 2,
    backgroundColor: PrimaryColors.denim,
  },
  text: { fontFamily: FontNames.museo700, fontSize: 13, textAlign: 'center', color: NeutralColors.white },
});
