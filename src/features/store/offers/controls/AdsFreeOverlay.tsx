import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { Rays } from '@/ui/layout/Rays';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import '../texts/offerTexts';

interface AdsFreeOverlayProps {
  title: string;
  message: string;
  onView: () => unknown;
  onPress?: () => unknown;
  onClosePress?: () => unknown;
}

/** The ads are gone. */
export const AdsFreeOverlay = observer(({ onView, ...texts }: AdsFreeOverlayProps) => {
  useMountEffect(() => void onView());
  return (
    <StandardOverlay
      {...texts}
      middleContent={
        <View style={styles.stage}>
          <View style={styles.rays}>
            <Rays radius={170} count={16} />
          </View>
          <Image source={Images.image_ads_free_package} resizeMode="contain" style={styles.picture} />
        </View>
      }
      buttonText={loc('ads_free_overlay_button')}
    />
  );
});

const styles = StyleSheet.create({
  stage: { alignItems: 'center', justifyContent: 'center', width: 260, height: 230 },
  rays: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', opacity: 0.35 },
  picture: { width: 220, height: 200 },
});
