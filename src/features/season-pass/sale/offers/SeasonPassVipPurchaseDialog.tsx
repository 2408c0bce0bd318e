/*
 * Sells a season pass in one dialog whose headline and rewards depend on where the player came
 * from. `Head` draws the season's scene with the title and a message chosen by `messageOf`; below
 * it come the rewards, first as pictures and after the second button as a full list, and then the
 * counts from `RewardCounts`. Viewing, buying and closing are reported with the origin before the
 * owner's callbacks run. The one piece of local state, whether the full list shows, also tells
 * `Head` to save room on small screens.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { durationText } from '@/core/text/durationText';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import type { PackageModel } from '@/features/economy';
import { HighlightText } from '@/ui/controls/HighlightText';
import { kStandardDialogWidth } from '@/ui/dialog/dialogConstants';
import { DialogTheme } from '@/ui/dialog/standard/DialogTheme';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { FittingText } from '@/ui/platform/FittingText';
import { Fonts, FontNames, NeutralColors, radii } from '@/ui/theme/tokens';
import type { PersonalDooberEventChallengeModel } from '../../models/PersonalDooberEventChallengeModel';
import { isSmallScreen } from '../../path/pathLayout';
import { SeasonPassTaxonomy } from '../../taxonomy/SeasonPassTaxonomy';
import {
  type PassOrigin,
  SeasonPassPurchaseDialogTaxonomy as Origin,
  SeasonPassPurchaseDialogVariant,
} from '../../taxonomy/words';
import { SeasonScene } from '../frame/SeasonScene';
import { takesAdsAway } from '../passBundles';
import '../texts/saleTexts';
import { countTokensOffer } from './countTokensOffer';
import { SeasonPassPurchaseDialogPreviewSection } from './SeasonPassPurchaseDialogPreviewSection';
import { SeasonPassPurchaseDialogMainRewardsPreview } from './SeasonPassPurchaseDialogMainRewardsPreview';
import { useOfferedSeason } from './useOfferedSeason';

interface SeasonPassVipPurchaseDialogProps {
  /** Where the player came from: it decides what the offer says first. */
  origin: PassOrigin;
  /**
   * Sets the price on the button and, through `takesAdsAway`, whether the message may speak of
   * ads.
   */
  package: PackageModel;
  onPurchaseConfirm: () => unknown;
  /**
   * May be left out: the closing is counted all the same.
   */
  onClosePress?: (() => unknown) | undefined;
  /** In place of what the offer says by itself. */
  message?: string | undefined;
  /**
   * An empty text counts as none, and the button then names the price. The same holds for
   * `message`.
   */
  buttonText?: string | undefined;
  /** The player leaves by buying alone. */
  hideClose?: boolean | undefined;
}

/** Sells one pass: what it brings, how much of it at once, and one price. */
const SeasonPassVipPurchaseDialog = observer(function SeasonPassVipPurchaseDialog(
  props: SeasonPassVipPurchaseDialogProps,
) {
  const { hideClose = false, origin, package: packageModel } = props;
  const { getLocalizedVIPPackageCost, passPreviews } = DependencyContainer.get(ScreenStoreTypes.SeasonPass);
  const season = useOfferedSeason();
  // Goes from false to true and not back: the second button, which sets it, disappears once the
  // list is open.
  const [areAllShown, setAllShown] = useState(false);
  // Reports the view once per mount, not again when the list opens or the price changes. As a hook
  // it must stand before the return for a missing season.
  useMountEffect(() => {
    SeasonPassTaxonomy.trackPurchaseDialogViewed(origin, SeasonPassPurchaseDialogVariant.Default);
    countTokensOffer.shown(origin);
  });
  if (!season) return null;
  const isForTickets = origin === Origin.SoloUpsell;
  // Players who came for tickets get a selection of their own. Both selections have the same two
  // parts: the pictures show `topRewards`, the full list adds `bottomCells` after them.
  const preview = isForTickets ? passPreviews.purchaseVipRewardsSCRefill : passPreviews.previewVipRewards;
  return (
    <StandardDialog
      debugBreadcrumbName="SeasonPassVipPurchaseDialog"
      forceFlow={hideClose}
      topTheme={DialogTheme.Dark}
      TextSection={<Head {...props} season={season} isLow={areAllShown} />}
      middleContent={
        <View style={styles.inside}>
          {areAllShown ? (
            <SeasonPassPurchaseDialogPreviewSection rewards={[...preview.topRewards, ...preview.bottomCells]} />
          ) : (
            <SeasonPassPurchaseDialogMainRewardsPreview rewards={preview.topRewards} />
          )}
          <RewardCounts />
        </View>
      }
      buttonText={
        props.buttonText || sprintf(loc('season_pass_vip_purchase_for'), getLocalizedVIPPackageCost(packageModel))
      }
      onPress={() => {
        // Counted before the owner is told, so the press is on record whatever the purchase flow
        // does next.
        countTokensOffer.pressed(origin);
        props.onPurchaseConfirm();
      }}
      secondaryButtonText={!areAllShown && loc('season_pass_see_reward_details')}
      onPressSecondary={() => setAllShown(true)}
      secondaryButtonProps={keepOpen}
      onClosePress={() => {
        countTokensOffer.closed(origin);
        props.onClosePress?.();
      }}
    />
  );
});
export default SeasonPassVipPurchaseDialog;

/**
 * Without this the second button would close the dialog, as its press is meant to swap the
 * pictures for the list. Kept outside the component, the object stays the same from render to
 * render.
 */
const keepOpen = { keepOpenOnPress: true };

interface HeadProps extends SeasonPassVipPurchaseDialogProps {
  season: PersonalDooberEventChallengeModel;
  /** On small screens the picture leaves its room to what is below. */
  isLow: boolean;
}

/**
 * Gets all the props of the dialog, since `messageOf` needs the message, the origin and the
 * package. On a small screen the scene keeps the dialog's width and the message has one line;
 * otherwise the scene is 1.1 times as wide and the message may take two. The picture is hidden
 * when the screen is small and the full list is open, not for one of these alone.
 */
const Head = observer(function Head({ isLow, season, ...props }: HeadProps) {
  const { hasNoAds } = DependencyContainer.get(DomainStoreTypes.Economy);
  const isSmall = isSmallScreen(useWindowDimensions().height);
  return (
    <SeasonScene
      season={season}
      width={kStandardDialogWidth * (isSmall ? 1 : 1.1)}
      isPictureHidden={isSmall && isLow}
      style={styles.scene}
    >
      <FittingText role="heading" numberOfLines={1} style={styles.title}>
        {loc('season_pass_vip_purchase_title')}
      </FittingText>
      <FittingText numberOfLines={isSmall ? 1 : 2} style={styles.message}>
        {messageOf(props, hasNoAds)}
      </FittingText>
    </SeasonScene>
  );
});

/** Only a pass that takes the ads away says so, and only to players who have some. */
function messageOf({ message, origin, package: offered }: SeasonPassVipPurchaseDialogProps, hasNoAds: boolean): string {
  // The order matters: a message from the owner beats everything, and the premium goal text comes
  // before ads are considered at all.
  if (message) return message;
  const kMessage = 'season_pass_vip_purchase_message';
  if (origin === Origin.PremiumGoal) return loc(`${kMessage}_premium_goals`);
  // Both must hold. A player who already has no ads gets the text without that promise, even if
  // the pass includes it.
  const endsAds = takesAdsAway(offered) && !hasNoAds;
  // For the ticket origin, a pass that ends ads gives the key ending in `_ads_free_sc_refill`, any
  // other the one ending in `_sc_refill`.
  if (origin === Origin.SoloUpsell) return loc(endsAds ? `${kMessage}_ads_free_sc_refill` : `${kMessage}_sc_refill`);
  // Players from `AdsFreeUpsellAtux` get the plain message even when the pass would end their ads;
  // the remaining origins get the one about ads.
  return loc(endsAds && origin !== Origin.AdsFreeUpsellAtux ? `${kMessage}_ads_free` : kMessage);
}

/** How many rewards come at once, and how many can follow. */
const RewardCounts = observer(function RewardCounts() {
  const { vipRewardCounts } = DependencyContainer.get(ScreenStoreTypes.SeasonPass).passPreviews;
  const { timeLeftInCurrentSeason } = DependencyContainer.get(DomainStoreTypes.SeasonPass);
  const { later, now } = vipRewardCounts;
  // With 0 now the text speaks of later alone, also when both counts are 0. 3 now and 0 later
  // gives `now`, 3 and 5 give `now_and_later`.
  const key = now === 0 ? 'later' : later === 0 ? 'now' : 'now_and_later';
  // Taken from the store during render, so the text follows the season's remaining time whenever
  // the store changes it.
  const time = durationText(timeLeftInCurrentSeason, { units: 1, long: true });
  return (
    <HighlightText baseTextStyle={styles.counts} highlightTextStyle={styles.marked}>
      {sprintf(loc(`season_pass_vip_${key}`, { count: now }), now, later, time)}
    </HighlightText>
  );
});

/**
 * The scene fills the top of the dialog edge to edge, so it repeats the dialog's corner radius
 * there; square corners would stick out past the rounded ones.
 */
const styles = StyleSheet.create({
  scene: { width: '100%', borderTopLeftRadius: radii.dialog, borderTopRightRadius: radii.dialog },
  title: {
    marginTop: 2,
    paddingHorizontal: 16,
    fontFamily: FontNames.museo900,
    fontSize: 26,
    lineHeight: 32,
    textAlign: 'center',
    color: NeutralColors.white,
  },
  message: { ...Fonts.label2, marginHorizontal: 16, marginBottom: 16, textAlign: 'center', color: NeutralColors.white },
  inside: { alignItems: 'center', width: '100%', paddingTop: 18, paddingHorizontal: 18 },
  counts: { ...Fonts.label2, marginTop: 14, fontSize: 16, textAlign: 'center', color: NeutralColors.slate },
  marked: { fontFamily: FontNames.museo700, color: NeutralColors.quillInk },
});
