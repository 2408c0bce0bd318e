import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { ScreenSize } from '@/core/device/ScreenSize';
import { CloseButton } from '@/ui/dialog/error/CloseButton';
import { Gradient } from '@/ui/layout/Gradient';
import { shadeColor } from '@/ui/theme/colourHelpers';
import { boxShadows, radii, spacing } from '@/ui/theme/tokens';

interface TileInfoDialogBackgroundProps {
  /** Six digits; none for a white panel. */
  themeColor?: string | undefined;
  children: ReactNode;
}

/** The panel of a tile set, in its own colour. */
export function TileInfoDialogBackground({ themeColor, children }: TileInfoDialogBackgroundProps) {
  const panel = themeColor ? shadeColor(themeColor, 80) : 'white';
  const width = Math.min(kWidth, ScreenSize.windowWidth() - 2 * spacing.listSide);
  return (
    <View style={[styles.panel, { width, backgroundColor: panel, borderColor: panel }]}>
      <Gradient colors={[themeColor || 'white', panel]} locations={[0.3, 1]} style={StyleSheet.absoluteFill} />
      <Image source={Images.bg_tile_featured} style={styles.tiles} />
      {children}
      <CloseButton invert={!themeColor} style={styles.close} />
    </View>
  );
}

const kWidth = 330;

const styles = StyleSheet.create({
  panel: {
    alignItems: 'center',
    paddingHorizontal: 20,
    paddingTop: 26,
    paddingBottom: 26,
    borderWidth: 3,
    borderRadius: radii.panel,
    boxShadow: boxShadows.dialog,
    overflow: 'hidden',
  },
  tiles: { position: 'absolute', top: 0, left: 0 },
  close: { position: 'absolute', top: 12, right: 12 },
});
