/*
 * Draws the banner that leads from the suggestions after a move to the purchase of the VIP side.
 * Appearing is what counts as a view: on mount it resets the moves, raises the season's count of
 * views, tracks the view and fades in. The close event fades it out, and a press is tracked before
 * the purchase flow starts. Whether the player has no ads decides the icon, the words and the
 * source given to that flow.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Animated, Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import { easings } from '@/ui/animation/easings';
import { HighlightText } from '@/ui/controls/HighlightText';
import { Piece } from '@/ui/controls/Piece';
import { TouchableScale } from '@/ui/controls/TouchableScale';
import { useEventListener } from '@/ui/hooks/useEventListener';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { Gradient } from '@/ui/layout/Gradient';
import { FontNames, NeutralColors, PrimaryColors, semantic } from '@/ui/theme/tokens';
import SeasonPassLogoHeader from '../notices/SeasonPassLogoHeader';
import { SeasonPassTaxonomy } from '../taxonomy/SeasonPassTaxonomy';
import { SeasonPassPurchaseDialogTaxonomy } from '../taxonomy/words';
import './texts/afterTurnTexts';

/**
 * Milliseconds, for fading in as well as out.
 */
const kFade = 200;
const screens = () => DependencyContainer.get(ScreenStoreTypes.SeasonPass);
/**
 * Read at the moment of tracking, so view and click each carry the order that holds then.
 */
const cellTypes = () => DependencyContainer.get(ScreenStoreTypes.AfterTurn).cellOrderType;

/** Above the suggestions after a move: the way to the season's VIP side. */
export default observer(function AfterTurnSeasonPassBanner() {
  // The initialiser runs once, so one value lives through all renders; a new one each time would
  // put the banner back to invisible.
  const [opacity] = useState(() => new Animated.Value(0));
  const fadeTo = (toValue: number) =>
    Animated.timing(opacity, { toValue, duration: kFade, easing: easings.outCubic, useNativeDriver: true }).start();
  // After the reset `shouldShowAtuxBanner` turns false while the banner is still up, unless 0
  // moves are asked for. That getter can therefore decide whether to mount the banner, but not
  // whether to keep it.
  useMountEffect(() => {
    const { afterTurnOffer } = screens();
    afterTurnOffer.resetCurrentMovesToShowAtuxBannerCount();
    afterTurnOffer.incrementSeenAtuxBannerCount();
    SeasonPassTaxonomy.trackRewardPassATUXBannerView(cellTypes());
    fadeTo(1);
  });
  // Only the opacity goes to 0: the banner stays mounted and keeps its space until its parent
  // removes it.
  useEventListener(AppEvents.AtuxBannerClose, () => fadeTo(0));

  const { hasNoAds } = DependencyContainer.get(DomainStoreTypes.Economy);
  // Undefined without a theme or a gradient; the banner then takes `kUsualColours`.
  const colours = DependencyContainer.get(ScreenStoreTypes.SeasonPass).currentSeasonThemeConfig?.pglGameboardGradient;
  const upgrade = () => {
    SeasonPassTaxonomy.trackRewardPassATUXBannerClicked(cellTypes());
    const { AdsEligibleUpsellAtux, AdsFreeUpsellAtux } = SeasonPassPurchaseDialogTaxonomy;
    return screens().startUnlockVIPFlow(hasNoAds ? AdsFreeUpsellAtux : AdsEligibleUpsellAtux);
  };
  return (
    <Animated.View style={{ opacity }}>
      <TouchableScale onPress={upgrade}>
        <Gradient colors={colours ? [colours.start, colours.end] : kUsualColours} style={styles.banner}>
          <SeasonPassLogoHeader style={styles.logo} />
          <Piece
            face={NeutralColors.white}
            back={semantic.quietTextOnVelvet}
            radius={20}
            style={styles.button}
            faceStyle={styles.face}
          >
            <Image source={hasNoAds ? Images.icon_lock_goldframe : Images.icon_vip_crown} style={styles.icon} />
            <HighlightText
              adjustsFontSizeToFit
              numberOfLines={1}
              maxFontSizeMultiplier={1.2}
              baseTextStyle={styles.text}
              highlightTextStyle={styles.highlight}
            >
              {loc(screens().afterTurnOffer.callToActionFor(hasNoAds))}
            </HighlightText>
          </Piece>
        </Gradient>
      </TouchableScale>
    </Animated.View>
  );
});

/** For seasons without colours of their own. */
const kUsualColours = ['#563798', '#3A2380'];

/**
 * The logo's automatic right margin pushes the button to the far edge. The button takes at most
 * 62% of the width, and the logo shrinks where both do not fit.
 */
const styles = StyleSheet.create({
  banner: { flexDirection: 'row', alignItems: 'center', gap: 12, height: 64, paddingHorizontal: 16 },
  logo: { flexShrink: 1, width: 130, height: 48, marginRight: 'auto' },
  button: { height: 40, maxWidth: '62%' },
  face: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingRight: 16, paddingLeft: 12 },
  icon: { width: 24, height: 24, resizeMode: 'contain' },
  text: { flexShrink: 1, fontFamily: FontNames.museo500, fontSize: 16, lineHeight: 20, color: PrimaryColors.denim },
  highlight: { fontFamily: FontNames.museo900 },
});
