import { observer } from 'mobx-react-lite';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import '../texts/uiTexts';
import { ImageButton } from '../controls/ImageButton';
import { DialogTheme } from '../dialog/standard/DialogTheme';

interface InlineNotificationCloseButtonProps {
  onPress: () => unknown;
  style?: StyleProp<ViewStyle>;
  theme?: DialogTheme | undefined;
}

export const InlineNotificationCloseButton = observer(
  ({ onPress, style, theme }: InlineNotificationCloseButtonProps) => {
    const { icon_x_close_off: white, icon_x_close_on: grey } = Images;
    const [normal, pressed] = theme === DialogTheme.Light ? [grey, white] : [white, grey];
    return (
      <View style={style}>
        <ImageButton
          accessibilityLabel={loc('dialog_close')}
          normal={normal}
          pressed={pressed}
          hitSlop={10}
          imageStyle={styles.image}
          onPress={onPress}
        />
      </View>
    );
  },
);

const styles = StyleSheet.create({ image: { width: 20, height: 20 } });
