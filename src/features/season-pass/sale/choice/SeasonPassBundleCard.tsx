/*
 * Shows one pass as a card with its name, a button and the perks it brings. The type of the pass
 * steers nearly everything: the title, the look of the button and the perks, which are fixed for
 * the free and the ads-free pass and counted from the stores for the others. A view is reported on
 * mount and a press before the identifier goes to onPurchaseConfirm. The card turns gold when its
 * type is the one that the season store wants to upsell.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { ChallengeType } from '@/core/catalogue/ChallengeType';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import { spokenPrice } from '@/features/economy';
import { StandardPrimaryButton } from '@/ui/buttons/StandardPrimaryButton';
import { usePressThenDismiss } from '@/ui/dialog/standard/usePressThenDismiss';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { Gradient } from '@/ui/layout/Gradient';
import { FittingText } from '@/ui/platform/FittingText';
import { Fonts, FontNames, NeutralColors } from '@/ui/theme/tokens';
import { SeasonSaleColors } from '../../featureColours';
import { SeasonPassTaxonomy } from '../../taxonomy/SeasonPassTaxonomy';
import type { PassOrigin } from '../../taxonomy/words';
import { SeasonPassDynamicRewardType as Kind } from '../levelGoods';
import { GoodsPicture } from '../offers/GoodsPicture';
import { SeasonPassBundleType as Type } from '../passBundles';
import '../texts/saleTexts';

interface SeasonPassBundleCardProps {
  bundleType: Type;
  /**
   * Reported to the analytics and handed back unchanged when the pass is chosen.
   */
  packageIdentifier: string;
  origin: PassOrigin;
  /** Its place among the passes, for the analytics. */
  index: number;
  /**
   * A price for paid passes, which is why it is joined with the name when spoken; plain words for
   * the free one.
   */
  ctaText: string;
  onPurchaseConfirm: (packageId: string) => unknown;
}

/**
 * The type's value becomes part of the text key, so renaming a value needs a new text as well. No
 * type, and types other than these two, get the generic title; the card therefore names the free
 * pass itself.
 */
export const getPassBundleNameFromType = (type: Type | undefined): string =>
  loc(`season_pass_bundle_title_${type === Type.AdsFree || type === Type.Basic ? type : 'generic'}`);

/** One pass to choose: what it brings, and its price. */
export const SeasonPassBundleCard = observer(function SeasonPassBundleCard(props: SeasonPassBundleCardProps) {
  const { bundleType, ctaText, index, origin, packageIdentifier } = props;
  const { upsellBundleType } = DependencyContainer.get(DomainStoreTypes.SeasonPass).passOffers;
  useMountEffect(() => SeasonPassTaxonomy.trackPassBundleViewed(packageIdentifier, origin, index));
  // The press is reported first, so it counts whatever comes of the purchase. The result is
  // returned for usePressThenDismiss to receive.
  const choose = usePressThenDismiss(() => {
    SeasonPassTaxonomy.trackPurchaseClicked(origin, packageIdentifier);
    return props.onPurchaseConfirm(packageIdentifier);
  });
  const isFree = bundleType === Type.Free;
  const isHighlighted = bundleType === upsellBundleType;
  const name = isFree ? loc('season_pass_free') : getPassBundleNameFromType(bundleType);
  // The gold panel fills the card and has to be its first child, so that header and perks are
  // drawn over it. A paid pass gets a spoken label with name and price, because the button itself
  // shows the price alone.
  return (
    <View style={[styles.card, isHighlighted && styles.gold]}>
      {isHighlighted && <Gradient colors={SeasonSaleColors.goldPanel} style={styles.panel} />}
      <View style={styles.header}>
        {!isFree && <Image source={Images.icon_vip_crown} style={styles.crown} />}
        <FittingText role="heading" numberOfLines={1} style={styles.name}>
          {name}
        </FittingText>
        <StandardPrimaryButton
          buttonSize="small"
          buttonType={isFree ? 'Secondary' : 'Primary'}
          disableUpperCasing
          accessibilityLabel={isFree ? ctaText : spokenPrice(name, ctaText)}
          onPress={() => choose()}
          textStyle={styles.price}
        >
          {ctaText}
        </StandardPrimaryButton>
      </View>
      <Perks bundleType={bundleType} />
    </View>
  );
});

/**
 * The free and the ads-free pass return early, before goals and previews are counted.
 */
const Perks = observer(function Perks({ bundleType }: { bundleType: Type }) {
  const { passPreviews } = DependencyContainer.get(ScreenStoreTypes.SeasonPass);
  if (bundleType === Type.Free) {
    return <Perk source={Images.mystery_box_bronze_02} text={loc('season_pass_bundle_perk_free')} />;
  }
  if (bundleType === Type.AdsFree) {
    return (
      <>
        <Perk source={Images.icon_vip_crown} text={loc('season_pass_bundle_perk_all')} />
        <Perk source={Images.image_ads_free} text={loc('season_pass_bundle_perk_ads_free')} />
      </>
    );
  }
  const goals = premiumGoalCount();
  // The order of kinds decides the picture: the first entry found is shown, so a tile style goes
  // before a sticker and a sticker before a frame. Kinds without rewards add nothing.
  const looks = [Kind.TileStyle, Kind.Sticker, Kind.ProfileFrame].flatMap(
    kind => passPreviews.vipLevelRewardsOfType(kind) ?? [],
  );
  // All kinds share one number: 2 tile styles and 3 stickers make 5.
  const lookCount = looks.reduce((sum, { count }) => sum + count, 0);
  // Completes the text key, so premium_goal stands for season_pass_bundle_perk_premium_goal. The
  // count goes to loc as a number and into the text as words from numberText.
  const counted = (key: string, count: number) =>
    sprintf(loc(`season_pass_bundle_perk_${key}`, { count }), numberText(count));
  // The comparison with 0 matters: a bare 0 would be rendered as a child, which React Native does
  // not allow outside a text.
  return (
    <>
      <Perk source={Images.mystery_box_gold_06} text={loc('season_pass_bundle_perk_rewards')} />
      {goals > 0 && <Perk source={Images.icon_goals} text={counted('premium_goal', goals)} />}
      {looks[0] && (
        <Perk
          picture={
            <View style={styles.small}>
              <GoodsPicture reward={looks[0]} />
            </View>
          }
          text={counted('customizations', lookCount)}
        />
      )}
    </>
  );
});

/**
 * Gives 0 when there is no goal store, when premium goals are not visible and when the list is
 * missing; the line about goals is then left out.
 */
function premiumGoalCount(): number {
  const goals = DependencyContainer.find(ScreenStoreTypes.PersonalGoals);
  if (!goals?.arePremiumGoalsVisible) return 0;
  return goals.activePersonalChallengeGoals(ChallengeType.PersonalPremiumDailyGoal)?.length ?? 0;
}

interface PerkProps {
  source?: ImageSourcePropType;
  /**
   * Wins over source, which is used only when this is missing.
   */
  picture?: ReactNode;
  text: string;
}

/**
 * The icon box has a fixed size, so the texts of all perks begin at the same edge whatever the
 * picture measures.
 */
const Perk = ({ picture, source, text }: PerkProps) => (
  <View style={styles.perk}>
    <View style={styles.icon}>{picture ?? <Image source={source} resizeMode="contain" style={styles.picture} />}</View>
    <FittingText numberOfLines={2} adjustsFontSizeToFit={false} style={styles.text}>
      {text}
    </FittingText>
  </View>
);

/**
 * The gold style stands after the card style and replaces its shadow. The panel repeats the card's
 * radius of 18, without which its corners would stick out.
 */
const styles = StyleSheet.create({
  card: {
    paddingTop: 13,
    paddingRight: 14,
    paddingBottom: 15,
    paddingLeft: 16,
    borderRadius: 18,
    backgroundColor: NeutralColors.white,
    boxShadow: `0 5px 0 ${SeasonSaleColors.panelBack}`,
  },
  gold: { boxShadow: `0 5px 0 ${SeasonSaleColors.goldBack}` },
  panel: { ...StyleSheet.absoluteFill, borderWidth: 2.5, borderRadius: 18, borderColor: SeasonSaleColors.gold },
  header: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 38, marginBottom: 8 },
  crown: { width: 26, height: 26 },
  name: { flex: 1, fontFamily: FontNames.museo900, fontSize: 20, lineHeight: 26, color: NeutralColors.quillInk },
  price: { fontSize: 18 },
  perk: { flexDirection: 'row', alignItems: 'center', gap: 9, minHeight: 33 },
  icon: { alignItems: 'center', justifyContent: 'center', width: 32, height: 27 },
  picture: { width: 32, height: 27 },
  small: { transform: [{ scale: 0.6 }] },
  text: { ...Fonts.label2, flex: 1, fontSize: 16, lineHeight: 20, color: NeutralColors.quillInk },
});
