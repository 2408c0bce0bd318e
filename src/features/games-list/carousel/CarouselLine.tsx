import { createContext, useContext } from 'react';
import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { Images } from '@/assets/images';
import { BetterTouchableHighlight } from '@/ui/controls/BetterTouchableHighlight';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { Gradient } from '@/ui/layout/Gradient';
import { FittingText } from '@/ui/platform/FittingText';
import { FastImageSourceFallback } from '@/ui/pictures/remoteSources';
import { FontNames, MainColors, NeutralColors } from '@/ui/theme/tokens';
import { kQuietArrow, quietLine } from '../controls/quietLine';

/** True within home's carousel while a game waits for the player: then its pages are one line each. */
export const CarouselLineContext = createContext<boolean | undefined>(undefined);

/** For cells that draw themselves. The shared ones become a `CarouselLine` by themselves. */
export const useIsCarouselLine = (): boolean => useContext(CarouselLineContext) ?? false;

/** Carousel pages also stand in the inbox. */
export const useIsPageOfHome = (): boolean => useContext(CarouselLineContext) !== undefined;

interface CarouselLineProps {
  title: string | undefined;
  /** Only heard: the line has room for the title. */
  description?: string | undefined;
  /** Else a letter: it is news. */
  picture?: ImageSourcePropType | null | undefined;
  /** The ground below the picture, unless it has the edition's. */
  colors?: readonly string[] | undefined;
  onPress: () => unknown;
}

const isThere = (picture: CarouselLineProps['picture']): picture is ImageSourcePropType =>
  Boolean(picture) && (picture as { readonly uri?: string }).uri !== FastImageSourceFallback;

/** A page of the carousel that leaves room for the games. */
export const CarouselLine = ({ title, description, picture, colors, onPress }: CarouselLineProps) => (
  <BetterTouchableHighlight
    accessibilityRole="button"
    accessibilityLabel={[title, description].filter(Boolean).join('. ')}
    debounceDuration={1000}
    underlayColor={MainColors.screenBackground}
    onPress={onPress}
    style={styles.touchable}
  >
    <View style={quietLine.row}>
      <Gradient
        colors={colors ?? SkuUtils.getColours().MainColors.genericCarouselCellBackgroundGradientColors}
        end={{ x: 1, y: 0 }}
        style={[quietLine.picture, styles.ground]}
      >
        <Image source={isThere(picture) ? picture : Images.icon_inbox} resizeMode="contain" style={styles.picture} />
      </Gradient>
      <FittingText numberOfLines={1} maxFontSizeMultiplier={kLargestText} style={styles.title}>
        {title}
      </FittingText>
      <Image source={Images.icon_chevron_right} tintColor={kQuietArrow} style={styles.arrow} />
    </View>
  </BetterTouchableHighlight>
);

/** The line does not grow. */
const kLargestText = 1.1;

const styles = StyleSheet.create({
  touchable: { flex: 1 },
  ground: { height: 40, borderRadius: 9, overflow: 'hidden' },
  picture: { width: 50, height: 36 },
  title: { flex: 1, fontFamily: FontNames.museo700, fontSize: 16, lineHeight: 20, color: NeutralColors.quillInk },
  arrow: { width: 13, height: 13 },
});
