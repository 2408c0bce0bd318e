import { Image, StyleSheet, type ImageSourcePropType, type StyleProp, type ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { Piece } from '@/ui/controls/Piece';
import { StandardGradientButtonColors } from '@/ui/theme/tokens';
import '../texts/chatTexts';

interface ConversationSendButtonProps {
  /** The button can be pressed while this is false, too. The caller decides what a press does then. */
  enabled: boolean;
  activeAsset?: ImageSourcePropType;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

const { gradientTopColor, gradientBottomColor, shadowColor } = StandardGradientButtonColors.Primary.denim;

export const ConversationSendButton = ({
  enabled,
  activeAsset = Images.icon_send_active_on,
  onPress,
  style,
}: ConversationSendButtonProps) => (
  <BetterTouchableOpacity
    accessibilityRole="button"
    accessibilityLabel={loc('chat_send')}
    activeOpacity={1}
    debounceDuration={0}
    onPress={onPress}
    style={[!enabled && styles.inactive, style]}
  >
    <Piece
      face={[gradientTopColor, gradientBottomColor]}
      back={shadowColor}
      radius={21}
      depth={3}
      style={styles.button}
    >
      <Image source={enabled ? activeAsset : Images.icon_send_active_off} style={styles.icon} />
    </Piece>
  </BetterTouchableOpacity>
);

const styles = StyleSheet.create({
  inactive: { opacity: 0.45 },
  button: { width: 42, height: 42 },
  icon: { width: 22, height: 22 },
});
