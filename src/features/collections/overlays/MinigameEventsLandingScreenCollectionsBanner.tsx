/*
 * Draws a small scene for the collection whose coins an event pays: the prize in the middle over
 * looping rays, a preview on either side, a ribbon with the name and a link underneath. One of two
 * fixed layouts gives the sizes, and the positions are computed from them. Without the collection
 * or its prize nothing is drawn. The event's theme chooses the rays and the colours of the link.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { DialogBanner } from '@/ui/dialog/standard/DialogBanner';
import { DialogTheme, DialogThemeContext, getDialogThemeContext } from '@/ui/dialog/standard/DialogTheme';
import { RaysLightLottieData, RaysLottieData } from '@/ui/overlay/lottie/raysAnimations';
import { OverlayLottie } from '@/ui/overlay/OverlayLottie';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import type { CollectionModel } from '../models/CollectionModel';
import '../texts/collectionTexts';

export interface MinigameEventsLandingScreenCollectionsBannerProps {
  minigameEvent: { readonly theme?: 'dark' | 'light' | undefined };
  /** The collection whose coins the event pays. */
  collectionId: number | string;
  /** For players who have seen it in full. */
  compressedMode: boolean;
}

/**
 * capstone, item and rays are the sides of squares, side is the distance of the previews from the
 * left and right edges, and top that of the prize from the upper edge.
 */
const layouts = {
  expanded: { width: 321, height: 150, rays: 183, capstone: 84, item: 56, side: 34, top: 30 },
  compressed: { width: 217, height: 106, rays: 140, capstone: 58, item: 38, side: 22, top: 15 },
};
/**
 * Made once, so the context value stays the same object from render to render. The ribbon is dark
 * whatever the event's theme.
 */
const ribbonTheme = getDialogThemeContext(DialogTheme.Dark);

/** On the page of an event: the collection for which it pays coins, and the way there. */
export const MinigameEventsLandingScreenCollectionsBanner = observer(
  function MinigameEventsLandingScreenCollectionsBanner({
    collectionId,
    compressedMode,
    minigameEvent: { theme },
  }: MinigameEventsLandingScreenCollectionsBannerProps) {
    // The id may come as a number, while the store is asked with a string: 5 becomes '5'.
    const collection = DependencyContainer.get(DomainStoreTypes.Collections).getCollectionById(String(collectionId));
    const { collectionItemPreview, collectionItemPreviews } = DependencyContainer.get(ScreenStoreTypes.Collections);
    if (!collection?.capstone) return null;
    const isDark = theme === 'dark';
    const { capstone, height, item, rays, side, top, width } = layouts[compressedMode ? 'compressed' : 'expanded'];
    // Only the first two are drawn, one on either side; a missing one leaves its place empty.
    const { elements } = collectionItemPreviews({
      collection,
      numProfileFrames: 1,
      numStickers: 1,
      fillEmpty: true,
      previewSize: item,
    });
    // Centres the previews on the prize: expanded, 30 + (84 - 56) / 2 = 44; compressed, 15 + (58 -
    // 38) / 2 = 25. The rays are centred in the same way and begin above the box, at 30 + (84 -
    // 183) / 2 = -19.5.
    const middle = { top: top + (capstone - item) / 2 };
    return (
      <View style={{ width, height }}>
        {!isMotionReduced() && (
          <OverlayLottie
            loop
            source={isDark ? RaysLottieData : RaysLightLottieData}
            style={[
              styles.rays,
              { width: rays, height: rays, left: (width - rays) / 2, top: top + (capstone - rays) / 2 },
            ]}
          />
        )}
        <View style={[styles.place, middle, { left: side }]}>{elements[0]}</View>
        <View style={[styles.place, middle, { right: side }]}>{elements[1]}</View>
        <View style={[styles.place, { top, left: (width - capstone) / 2 }]}>
          {collectionItemPreview(collection.capstone, capstone)}
        </View>
        <DialogThemeContext value={ribbonTheme}>
          <DialogBanner text={collection.localizedCollectionName} style={[styles.ribbon, { width: width * 0.7 }]} />
        </DialogThemeContext>
        <LinkToCollection collection={collection} isDark={isDark} isSmall={compressedMode} />
      </View>
    );
  },
);
export default MinigameEventsLandingScreenCollectionsBanner;

interface LinkProps {
  readonly collection: CollectionModel;
  readonly isDark: boolean;
  readonly isSmall: boolean;
}

/**
 * Hangs below the banner's box, by 20 or 44, and is not part of its height of 106 or 150, so the
 * page has to leave room for it.
 */
const LinkToCollection = observer(({ collection, isDark, isSmall }: LinkProps) => (
  <BetterTouchableOpacity
    accessibilityRole="link"
    hitSlop={10}
    onPress={() => void DependencyContainer.get(ScreenStoreTypes.Collections).displayCollection(collection)}
    style={[styles.link, { bottom: isSmall ? -20 : -44 }]}
  >
    <FittingText numberOfLines={1} style={[styles.linkText, isSmall && styles.smallLink, isDark && styles.white]}>
      {loc('collections_unlock_available_overlay_cta_text')}
    </FittingText>
    <Image
      source={Images.icon_chevron_right}
      resizeMode="contain"
      style={[styles.chevron, { tintColor: isDark ? NeutralColors.white : NeutralColors.quillInk }]}
    />
  </BetterTouchableOpacity>
));

/**
 * The rays are larger than the box is high, 183 against 150 or 140 against 106, so they let
 * touches through to what they cover.
 */
const styles = StyleSheet.create({
  rays: { position: 'absolute', pointerEvents: 'none' },
  place: { position: 'absolute' },
  ribbon: { position: 'absolute', bottom: 0, marginBottom: 0 },
  link: { position: 'absolute', alignSelf: 'center', flexDirection: 'row', alignItems: 'center', gap: 4 },
  linkText: { fontFamily: FontNames.museo500, fontSize: 18, lineHeight: 22, color: NeutralColors.quillInk },
  smallLink: { fontSize: 16, lineHeight: 20, textDecorationLine: 'underline' },
  white: { color: NeutralColors.white },
  chevron: { width: 10, height: 14 },
});
