/*
 * Draws a round button with a cross at the top right of a page, and ties the hardware back button
 * to the same onPress, so that both ways out behave alike.
 */
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { TouchableScale } from '@/ui/controls/TouchableScale';
import { useTopInset } from '@/ui/layout/topInset';
import { useHardwareBack } from '@/ui/platform/BackButtonInterceptor';
import { CommsColors } from '../featureColours';

/** The way out of a page without a header: over its picture, and over whatever it still waits for. */
export function CommsPageCloseButton({ onPress }: { readonly onPress: () => void }) {
  // Keeps the button below the system bar, whose height differs between devices: an inset of 47
  // puts it at 50.
  const top = useTopInset() + 3;
  useHardwareBack(() => {
    onPress();
    // By React Native's convention, true says that the press has been dealt with, so the usual way
    // back is not taken on top of onPress.
    return true;
  });
  return (
    <TouchableScale accessibilityLabel={loc('dialog_close')} onPress={onPress} style={[styles.corner, { top }]}>
      <View style={styles.plate}>
        <Image source={Images.icon_x_close_off} style={styles.cross} />
      </View>
    </TouchableScale>
  );
}

/**
 * Half of it is the corner radius, which makes the plate a circle.
 */
const kSize = 36;

const styles = StyleSheet.create({
  corner: { position: 'absolute', right: 12, zIndex: 1, width: kSize, height: kSize },
  plate: {
    width: kSize,
    height: kSize,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: kSize / 2,
    backgroundColor: CommsColors.plateOverPicture,
  },
  cross: { width: 16, height: 16, resizeMode: 'contain' },
});
