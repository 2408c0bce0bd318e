import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { loc } from '@/core/text/loc';
import { AccentColors, NeutralColors } from '@/ui/theme/tokens';
import { QuickPlayEventsActionButton } from './QuickPlayEventsActionButton';

interface QuickPlayEventsViewResultProps {
  text?: string;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** Last week's results wait. What it stands in is to be pressed. */
export const QuickPlayEventsViewResult = ({ text, style, textStyle }: QuickPlayEventsViewResultProps) => (
  <QuickPlayEventsActionButton
    text={text ?? loc('lrm3_quick_play_event_view_result')}
    style={[styles.pill, style]}
    textStyle={[styles.text, textStyle]}
  />
);

const styles = StyleSheet.create({
  pill: { minWidth: 110, paddingHorizontal: 10, backgroundColor: AccentColors.scarlet },
  text: { textAlign: 'center', color: NeutralColors.white },
});
