import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { RemoteImage } from '../pictures/RemoteImage';
import { StyleCache } from '../theme/StyleCache';
import { GradientBorderView } from './GradientBorderView';

interface GradientBackgroundProps {
  borderGradientStartColor?: string | undefined;
  borderGradientEndColor?: string | undefined;
  linearGradientStartColor?: string | undefined;
  linearGradientEndColor?: string | undefined;
  /** Addresses of the pictures along the upper and the lower edge. */
  headerImage?: string | undefined;
  footerImage?: string | undefined;
  hideHeader?: boolean;
  overrideHeaderAspectRatio?: number;
  overrideFooterAspectRatio?: number;
  overrideBorderRadius?: number;
  overrideBorderWidth?: number;
  overrideStyles?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A panel in an event's own colours and pictures, behind all of a screen. */
export function GradientBackground({
  borderGradientStartColor = 'transparent',
  borderGradientEndColor = 'transparent',
  linearGradientStartColor = 'transparent',
  linearGradientEndColor = 'transparent',
  headerImage,
  footerImage,
  hideHeader = false,
  overrideHeaderAspectRatio = 75 / 26,
  overrideFooterAspectRatio = 375 / 86,
  overrideBorderRadius = 10,
  overrideBorderWidth = 2,
  overrideStyles,
  children,
}: GradientBackgroundProps) {
  const styles = styleCache.getOrCreateStyle(
    overrideBorderRadius,
    overrideBorderWidth,
    overrideHeaderAspectRatio,
    overrideFooterAspectRatio,
  );
  return (
    <>
      <GradientBorderView
        width="100%"
        height="100%"
        borderWidth={overrideBorderWidth}
        borderRadius={overrideBorderRadius}
        borderGradientStart={borderGradientStartColor}
        borderGradientEnd={borderGradientEndColor}
        bodyGradientStart={linearGradientStartColor}
        bodyGradientEnd={linearGradientEndColor}
        style={[styles.panel, overrideStyles]}
        content={
          <View style={styles.column}>
            {!hideHeader && headerImage !== undefined && (
              <RemoteImage uri={headerImage} resizeMode="contain" style={styles.header} />
            )}
            <View style={styles.space} />
            {footerImage !== undefined && <RemoteImage uri={footerImage} resizeMode="contain" style={styles.footer} />}
          </View>
        }
      />
      {children}
    </>
  );
}

const styleCache = new StyleCache((borderRadius: number, border: number, headerRatio: number, footerRatio: number) => {
  /** Without a border nothing hides the edges of the pictures: they move under the panel's. */
  const shift = border === 0 ? { left: -1 } : undefined;
  return StyleSheet.create({
    panel: { position: 'absolute' },
    column: { height: '100%', borderRadius, overflow: border === 0 ? 'visible' : 'hidden' },
    header: {
      ...shift,
      top: border === 0 ? -1 : 0,
      aspectRatio: headerRatio,
      marginRight: border,
      borderTopRightRadius: borderRadius,
    },
    space: { flex: 1 },
    footer: { ...shift, aspectRatio: footerRatio, marginRight: border, bottom: border },
  });
});
