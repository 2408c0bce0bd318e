import { createContext, useContext, type ReactNode } from 'react';
import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { BetterTouchableHighlight } from '@/ui/controls/BetterTouchableHighlight';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { Gradient } from '@/ui/layout/Gradient';
import { FittingText } from '@/ui/platform/FittingText';
import { HexOpacity } from '@/ui/theme/colourHelpers';
import { boxShadows, FontNames, NeutralColors, radii, spacing } from '@/ui/theme/tokens';
import { GameListConstants } from '../models/GameListConstants';

/** True within home's carousel while a game waits for the player: then its pages are one line each. */
export const CarouselLineContext = createContext<boolean | undefined>(undefined);

/** For cells that draw themselves. The shared ones become a `CarouselLine` by themselves. */
export const useIsCarouselLine = (): boolean => useContext(CarouselLineContext) ?? false;

/** Carousel pages also stand in the inbox. */
export const useIsPageOfHome = (): boolean => useContext(CarouselLineContext) !== undefined;

interface CarouselLineProps {
  title: string | undefined;
  /** Below the title, and as short as the line. */
  description?: string | undefined;
  picture?: ImageSourcePropType | null | undefined;
  /** Of the ground, unless it has the edition's. Its text is white. */
  colors?: readonly string[] | undefined;
  /** At the end of the line. */
  children?: ReactNode;
  onPress: () => unknown;
}

/** A page of the carousel that leaves room for the games. */
export const CarouselLine = ({ title, description, picture, colors, children, onPress }: CarouselLineProps) => (
  <View style={styles.line}>
    <BetterTouchableHighlight
      accessibilityRole="button"
      debounceDuration={1000}
      underlayColor={NeutralColors.black + HexOpacity(0.2)}
      onPress={onPress}
      style={styles.touchable}
    >
      <Gradient
        colors={colors ?? SkuUtils.getColours().MainColors.genericCarouselCellBackgroundGradientColors}
        end={{ x: 1, y: 0 }}
        style={styles.ground}
      >
        {picture && <Image source={picture} resizeMode="contain" style={styles.picture} />}
        <View style={styles.texts}>
          <FittingText numberOfLines={1} maxFontSizeMultiplier={kLargestText} style={styles.title}>
            {title}
          </FittingText>
          {Boolean(description) && (
            <FittingText numberOfLines={1} maxFontSizeMultiplier={kLargestText} style={styles.description}>
              {description}
            </FittingText>
          )}
        </View>
        {children}
      </Gradient>
    </BetterTouchableHighlight>
  </View>
);

/** The line does not grow. */
const kLargestText = 1.1;

const styles = StyleSheet.create({
  line: {
    // Its back shows below the face.
    height: GameListConstants.FeatureCarouselLineHeight - 4,
    marginHorizontal: spacing.listSide,
    borderRadius: radii.card,
    boxShadow: boxShadows.card,
  },
  touchable: { flex: 1, borderRadius: radii.card, overflow: 'hidden' },
  ground: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 12 },
  picture: { width: 42, height: 42 },
  texts: { flex: 1 },
  title: { fontFamily: FontNames.museo700, fontSize: 16, lineHeight: 20, color: NeutralColors.white },
  description: { fontFamily: FontNames.museo500, fontSize: 13, lineHeight: 17, color: NeutralColors.white },
});
