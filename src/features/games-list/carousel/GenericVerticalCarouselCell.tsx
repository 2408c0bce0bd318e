/*
 * Draws a feature's cell in one of two forms. Where the carousel wants single lines, it reduces
 * its props to a `CarouselLine`; elsewhere it builds a card from a background, a touchable area, a
 * header and either the caller's children or the standard texts and button. The background is
 * chosen separately, from the picture given and the device's abilities.
 */
import type { ReactNode } from 'react';
import {
  StyleSheet,
  Text,
  View,
  type ImageResizeMode,
  type ImageSourcePropType,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { BetterTouchableHighlight } from '@/ui/controls/BetterTouchableHighlight';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { Gradient } from '@/ui/layout/Gradient';
import { FastImageBackground } from '@/ui/pictures/FastImageBackground';
import { HexOpacity } from '@/ui/theme/colourHelpers';
import { FontNames, Fonts, NeutralColors } from '@/ui/theme/tokens';
import { GameListConstants } from '../models/GameListConstants';
import { CarouselCellHeader, type CarouselCellHeaderProps } from './CarouselCellHeader';
import { CarouselCellLayout } from './carouselCells';
import { CarouselLine, useIsCarouselLine } from './CarouselLine';
import { GameEventsHelpers } from './GameEventsHelpers';

/**
 * The one-line form uses only the texts, `linePicture` and `onPress`. Header renderers, button,
 * children and background are not drawn there, so nothing essential may stand in them alone.
 */
export interface GenericVerticalCarouselCellProps extends Pick<CarouselCellHeaderProps, 'headerTitle'> {
  onPress: () => unknown;
  renderLeftHeader?: CarouselCellHeaderProps['renderLeft'];
  renderRightHeader?: CarouselCellHeaderProps['renderRight'];
  title?: string | undefined;
  description?: string | undefined;
  /** What stands under the texts. */
  renderButton?: (() => ReactNode) | undefined;
  /** In place of the texts and the button. */
  children?: ReactNode;
  carouselContainerStyle?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
  /**
   * Only `EventsTab` changes the card, which then gets a margin above it. Left out, it is styled
   * as in the carousel.
   */
  layout?: CarouselCellLayout | undefined;
  backgroundImage?: ImageSourcePropType | undefined;
  backgroundResizeMode?: ImageResizeMode | undefined;
  /** Beside the texts where the page is one line. */
  linePicture?: ImageSourcePropType | null | undefined;
  /** Low-end devices too show the picture. */
  disableBackgroundImageOptimization?: boolean | undefined;
}

/** What a feature offers in the carousel of home or on the events tab. */
export function GenericVerticalCarouselCell({
  onPress,
  headerTitle,
  renderLeftHeader,
  renderRightHeader,
  title,
  description,
  renderButton,
  children,
  carouselContainerStyle,
  contentContainerStyle,
  layout,
  linePicture,
  ...background
}: GenericVerticalCarouselCellProps) {
  // The hook runs before either return, so the order of hooks stays the same when the carousel
  // switches between lines and cards. A new hook belongs above this branch too.
  if (useIsCarouselLine()) {
    // The first text that is not empty becomes the visible name. With title 'A', header 'B' and no
    // description, the line shows 'A' and 'B' is its description; with header 'B' and description
    // 'C' alone, it shows 'B' and 'C' is the description.
    const [name, ...rest] = [title, headerTitle, description].filter(Boolean);
    return <CarouselLine title={name} description={description || rest[0]} picture={linePicture} onPress={onPress} />;
  }
  return (
    <Background {...background} style={GameEventsHelpers.rootStyle(layout === CarouselCellLayout.EventsTab)}>
      <BetterTouchableHighlight
        debounceDuration={1000}
        underlayColor={NeutralColors.black + HexOpacity(0.2)}
        onPress={onPress}
        style={[styles.inside, carouselContainerStyle]}
      >
        <CarouselCellHeader headerTitle={headerTitle} renderLeft={renderLeftHeader} renderRight={renderRightHeader} />
        {children ?? (
          <View style={[styles.content, renderButton && styles.contentOverButton, contentContainerStyle]}>
            <Text style={styles.title}>{title}</Text>
            <Text numberOfLines={renderButton ? 1 : 2} style={styles.description}>
              {description}
            </Text>
            {renderButton?.()}
          </View>
        )}
      </BetterTouchableHighlight>
    </Background>
  );
}

type BackgroundProps = Pick<
  GenericVerticalCarouselCellProps,
  'backgroundImage' | 'backgroundResizeMode' | 'disableBackgroundImageOptimization'
> & { style: StyleProp<ViewStyle>; children: ReactNode };

/**
 * Receives the props that the cell does not take out by name, so a new background option has to be
 * added to `BackgroundProps` as well.
 */
function Background({
  backgroundImage,
  backgroundResizeMode = 'cover',
  disableBackgroundImageOptimization = false,
  style,
  children,
}: BackgroundProps) {
  const colors = SkuUtils.getColours().MainColors.genericCarouselCellBackgroundGradientColors;
  // The first gradient colour lies under gradient and picture alike, so the white texts have a
  // coloured ground before a picture is there. The caller's style comes last and wins over the
  // cell's.
  const cellStyle = [styles.cell, { backgroundColor: colors[0] }, style];
  // A missing picture gives the gradient even when the optimization is disabled; the flag only
  // overrules the check for low-end devices.
  if (!backgroundImage || (DeviceInfoService.isLowEndDevice() && !disableBackgroundImageOptimization)) {
    return (
      <Gradient colors={colors} end={{ x: 1, y: 0 }} style={cellStyle}>
        {children}
      </Gradient>
    );
  }
  return (
    <FastImageBackground source={backgroundImage} resizeMode={backgroundResizeMode} style={cellStyle}>
      {children}
    </FastImageBackground>
  );
}

const styles = StyleSheet.create({
  cell: { height: GameListConstants.FeatureCarouselHeight },
  inside: { flex: 1, paddingHorizontal: 16 },
  content: { alignItems: 'center', justifyContent: 'center', paddingTop: 20 },
  contentOverButton: { paddingTop: 5 },
  title: { fontFamily: FontNames.museo700, fontSize: 20, color: NeutralColors.white },
  description: { ...Fonts.label2, textAlign: 'center', color: NeutralColors.white },
});
