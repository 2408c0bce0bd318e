import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import '../texts/uiTexts';
import { ImageButton } from '../controls/ImageButton';
import { DialogTheme } from '../dialog/standard/DialogTheme';

interface InlineNotificationCloseButtonProps {
  onPress: () => unknown;
  theme?: DialogTheme | undefined;
}

export const InlineNotificationCloseButton = observer(({ onPress, theme }: InlineNotificationCloseButtonProps) => {
  const { icon_x_close_off: white, icon_x_close_on: grey } = Images;
  const [normal, pressed] = theme === DialogTheme.Light ? [grey, white] : [white, grey];
  return (
    <View style={styles.around}>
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
});

const kImage = 20;
const kPadding = 10;
/** How much of a notice it takes, in points. */
export const kNoticeCloseWidth = kImage + 2 * kPadding;

const styles = StyleSheet.create({ around: { padding: kPadding }, image: { width: kImage, height: kImage } });
