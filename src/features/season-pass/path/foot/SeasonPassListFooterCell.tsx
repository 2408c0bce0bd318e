/*
 * Draws the card that closes the path: a picture, a text about the bonus levels and a banner
 * across the upper edge. The season and the VIP state come from the domain store, the frame's
 * colours from the theme in the screen store. While bonus levels remain, the text tells their
 * number; once they are completed, it tells the time left.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { TimeUtils } from '@/core/time/TimeUtils';
import { HighlightText } from '@/ui/controls/HighlightText';
import { Gradient } from '@/ui/layout/Gradient';
import { ImageBackground } from '@/ui/pictures/ImageBackground';
import { FittingText } from '@/ui/platform/FittingText';
import { Fonts, FontNames, NeutralColors, radii } from '@/ui/theme/tokens';
import '../../claims/texts/claimTexts';
import { SeasonPassColor } from '../../featureColours';
import type { PersonalDooberEventChallengeModel } from '../../models/PersonalDooberEventChallengeModel';
import { kPathSide, kPathWidth } from '../pathLayout';

/** After the last level: how many bonus levels follow, and in the end how long the season lasts. */
export const SeasonPassListFooterCell = observer(function SeasonPassListFooterCell({
  shouldShow,
}: {
  shouldShow: boolean;
}) {
  const { currentSeasonPassChallenge: season, hasVIPForCurrentSeason } = DependencyContainer.get(
    DomainStoreTypes.SeasonPass,
  );
  const colours = DependencyContainer.get(ScreenStoreTypes.SeasonPass).currentSeasonThemeConfig?.bonusGradientColor;
  // The caller may hide the card, and without a season there would be nothing to count or time.
  if (!shouldShow || !season) return null;
  // The two ends fall back separately when there is no theme gradient.
  const frame = [
    colours?.start ?? SeasonPassColor.bonusFooterBorderStart,
    colours?.end ?? SeasonPassColor.bonusFooterBorderEnd,
  ];
  // The banner comes after the card, so that it is painted over the card's upper edge. Its picture
  // is the season's own if it has one, and the common one otherwise.
  return (
    <Gradient colors={frame} style={styles.frame}>
      <View style={styles.card}>
        <Image
          source={hasVIPForCurrentSeason ? Images.icon_premium_bonus_mystery_box : Images.icon_bonus_mystery_box}
          resizeMode="contain"
        />
        <HighlightText baseTextStyle={styles.text} highlightTextStyle={styles.highlight}>
          {descriptionOf(season, hasVIPForCurrentSeason)}
        </HighlightText>
      </View>
      <ImageBackground
        source={season.getAssetSourceByKey('dialog_banner') ?? Images.season_pass_bonus_banner}
        resizeMode="stretch"
        style={styles.banner}
      >
        <FittingText role="heading" numberOfLines={1} style={styles.title}>
          {loc('season_pass_bonus_mystery_boxes').toLocaleUpperCase()}
        </FittingText>
      </ImageBackground>
    </Gradient>
  );
});

/**
 * Picks the text and fills in its numbers. Completion is checked first, so VIP makes no difference
 * to the text from then on, though it still decides the picture.
 */
function descriptionOf(season: PersonalDooberEventChallengeModel, hasVip: boolean): string {
  if (season.isBonusCompleted) {
    const timeLeft = TimeUtils.getLocalizedLongTimeIntervalText(season.personalChallengeModel.timeLeft, false);
    return sprintf(loc('season_pass_footer_complete'), timeLeft);
  }
  const text = loc(hasVip ? 'season_pass_footer_incomplete_vip' : 'season_pass_footer_incomplete');
  // The order of the arguments matters to the translations: first the bonus levels, then the
  // regular ones. With 10 bonus levels after 30 levels, the text is filled with 10 and 30.
  return sprintf(text, season.numberOfBonusLevels, season.numberOfLevels);
}

/**
 * Both the frame's padding and what the card's radius is smaller by, so that the inner and outer
 * corners run parallel.
 */
const kFrame = 3;

/**
 * The banner is 33 high and starts 17 above the frame, so it reaches 16 into it. Of these, 3 are
 * frame and 13 lie on the card, whose upper padding of 28 leaves 15 free above the picture. The
 * margin of 34 keeps the banner clear of the last row.
 */
const styles = StyleSheet.create({
  frame: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: kPathWidth - 2 * kPathSide,
    marginTop: 34,
    padding: kFrame,
    borderRadius: radii.panel,
  },
  card: {
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 20,
    paddingTop: 28,
    paddingBottom: 18,
    borderRadius: radii.panel - kFrame,
    backgroundColor: NeutralColors.white,
  },
  text: { ...Fonts.label2, fontSize: 16, lineHeight: 21, color: NeutralColors.quillInk, textAlign: 'center' },
  highlight: { fontFamily: FontNames.museo700 },
  banner: { position: 'absolute', top: -17, alignSelf: 'center', justifyContent: 'center', width: 240, height: 33 },
  title: {
    marginHorizontal: 30,
    fontFamily: FontNames.museo700,
    fontSize: 16,
    lineHeight: 20,
    color: NeutralColors.white,
    textAlign: 'center',
  },
});
