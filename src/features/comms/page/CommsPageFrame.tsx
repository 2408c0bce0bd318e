/*
 * Gives a news page its width and its surroundings. On a phone the page stands alone; with the
 * tablet layout it is centred on a tiled ground. A bare page also gets a veil at the top and a
 * close button, both drawn after the content and therefore over it.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { Gradient } from '@/ui/layout/Gradient';
import { useTopInset } from '@/ui/layout/topInset';
import { CommsColors } from '../featureColours';
import { CommsPageCloseButton } from './CommsPageCloseButton';
import { usePageWidth } from './usePageWidth';

interface CommsPageFrameProps {
  /** The page has no header with a way back. */
  readonly isBare: boolean;
  /**
   * Called from here only by the close button, so never while the page has a header.
   */
  readonly onClose: () => void;
  readonly children: ReactNode;
}

/** The whole phone, or a column on a tablet. */
export function CommsPageFrame({ isBare, onClose, children }: CommsPageFrameProps) {
  const width = usePageWidth();
  // The veil reaches a little below the system bar: an inset of 50 gives a height of 65.
  const height = useTopInset() * 1.3;
  // Shared by both layouts. The veil takes no touches, so content beneath it can still be pressed
  // and scrolled, and the button follows it so as not to be covered.
  const page = (
    <View style={[styles.page, { width }]}>
      {children}
      {isBare && (
        <>
          <Gradient colors={CommsColors.underSystemBar} style={[styles.veil, { height }]} />
          <CommsPageCloseButton onPress={onClose} />
        </>
      )}
    </View>
  );
  if (!DeviceInfoService.usesTabletUI()) return page;
  return (
    <Gradient colors={CommsColors.ground} style={styles.ground}>
      <Image source={Images.bg_tiles} style={styles.tiles} />
      {page}
    </Gradient>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  veil: { position: 'absolute', top: 0, right: 0, left: 0, pointerEvents: 'none' },
  ground: { flex: 1, alignItems: 'center' },
  tiles: { ...StyleSheet.absoluteFill, width: '100%', height: '100%', resizeMode: 'cover' },
});
