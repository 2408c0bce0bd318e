import { observer } from 'mobx-react-lite';
import { StyleSheet, type ImageStyle, type StyleProp, type ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import { ImageButton } from '../controls/ImageButton';
import type { PressHandler } from '../controls/TouchableHandle';
import { NeutralColors } from '../theme/tokens';

export interface InfoButtonProps {
  color?: string | undefined;
  accessibilityLabel?: string | undefined;
  onPress?: PressHandler | undefined;
  onLongPress?: PressHandler | undefined;
  style?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
}

/** The small "i" of headers and wallets. */
export const InfoButton = observer(function InfoButton({
  color = NeutralColors.white,
  imageStyle,
  ...props
}: InfoButtonProps) {
  return (
    <ImageButton
      hitSlop={10}
      {...props}
      normal={Images.icon_info_badge_off}
      pressed={Images.icon_info_badge_on}
      imageStyle={[styles.image, { tintColor: color }, imageStyle]}
    />
  );
});

const styles = StyleSheet.create({ image: { width: 20, height: 20 } });
