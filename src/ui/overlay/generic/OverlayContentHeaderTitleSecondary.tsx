/*
 * Shows optional art, a title and a smaller second line inside one zooming view, so a single
 * timing moves them all. That timing starts from the shared title entry, and `animationConfig`
 * overrides only the fields it names. The art's size and position follow the window height, so the
 * styles come from a cache that builds them on request.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, type TextProps, type TextStyle, View } from 'react-native';
import { ScreenSize } from '@/core/device/ScreenSize';
import { ZoomInView } from '../../animation/ZoomInView';
import { StyleCache } from '../../theme/StyleCache';
import { FontNames, NeutralColors } from '../../theme/tokens';
import { kOverlayTitleEntry, type OverlayContentHeaderTitleOnlyProps } from './OverlayContentHeaderTitleOnly';

/**
 * The text props are spread before `style`, so a `style` inside them is lost; use `titleStyle` and
 * `titleStyleSecondary` instead.
 */
interface OverlayContentHeaderTitleSecondaryProps extends OverlayContentHeaderTitleOnlyProps {
  titleTextProps?: TextProps;
  titleTextSecondary: string;
  titleStyleSecondary?: StyleProp<TextStyle>;
  titleSecondaryTextProps?: TextProps;
  /** Art above the title. */
  renderBrand?: () => ReactNode;
}

/** A title with a second line under it, and art above it where there is some. They grow in together. */
export const OverlayContentHeaderTitleSecondary = ({
  titleText,
  titleStyle,
  titleTextProps,
  titleTextSecondary,
  titleStyleSecondary,
  titleSecondaryTextProps,
  renderBrand,
  animationConfig,
}: OverlayContentHeaderTitleSecondaryProps) => {
  const styles = styleCache.getOrCreateStyle();
  return (
    <ZoomInView animationConfig={{ ...kOverlayTitleEntry, ...animationConfig }} style={styles.header}>
      {renderBrand && <View style={styles.brand}>{renderBrand()}</View>}
      <Text {...titleTextProps} style={[styles.title, titleStyle]}>
        {titleText}
      </Text>
      <Text {...titleSecondaryTextProps} style={[styles.secondary, titleStyleSecondary]}>
        {titleTextSecondary}
      </Text>
    </ZoomInView>
  );
};

/** The window whose height the art was drawn for, and the art's height there. */
const [kDesignHeight, kBrandHeight] = [812, 145];
/**
 * Up to and including this height the art's margin of -64 cancels the header's 64; in taller
 * windows -40 leaves 24 above the art.
 */
const kShortWindow = 568;

const styleCache = new StyleCache(() => {
  const windowHeight = ScreenSize.windowHeight();
  const text = { width: '100%', textAlign: 'center', color: NeutralColors.white } as const;
  // The art's height scales with the window: 145 at 812, about 101 at 568.
  return StyleSheet.create({
    header: { alignItems: 'flex-start', alignSelf: 'center', width: '90%', marginTop: 64 },
    brand: {
      alignSelf: 'center',
      width: '80%',
      height: (windowHeight / kDesignHeight) * kBrandHeight,
      marginTop: windowHeight <= kShortWindow ? -64 : -40,
    },
    title: { ...text, fontFamily: FontNames.museo700, fontSize: 30 },
    secondary: { ...text, marginTop: 7, fontFamily: FontNames.museo500, fontSize: 22 },
  });
});
