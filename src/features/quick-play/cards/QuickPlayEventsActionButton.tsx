import { observer } from 'mobx-react-lite';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { loc } from '@/core/text/loc';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors, PrimaryColors } from '@/ui/theme/tokens';

interface QuickPlayEventsActionButtonProps {
  text?: string;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** Looks like a button. What it stands in is to be pressed. */
export const QuickPlayEventsActionButton = observer(({ text, style, textStyle }: QuickPlayEventsActionButtonProps) => (
  <View style={[styles.pill, style]}>
    <FittingText numberOfLines={1} style={[styles.text, textStyle]}>
      {text ?? loc('lrm3_quick_play_event_action_button')}
    </FittingText>
  </View>
));

const styles = StyleSheet.create({
  pill: {
    alignSelf: 'flex-start',
    marginTop: 4,
    paddingHorizontal: 22,
    paddingVertical: 3,
    borderRadius: 20,
    backgroundColor: NeutralColors.white,
  },
  text: { fontFamily: FontNames.museo700, fontSize: 14, color: PrimaryColors.denim },
});
