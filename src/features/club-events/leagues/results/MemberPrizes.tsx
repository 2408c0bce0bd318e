/*
 * Draws a panel with up to two lines: what each member was paid, and what the clubs' store offers
 * after a promotion. The reward is first turned into the common prize shape, while the store's
 * goods are looked up by the league of the new tier. Each line appears only if it has something to
 * show, and with neither the component renders nothing. As an observer it renders again when
 * observable store data that it reads changes.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { GuildsLeaderboardUtils } from '@/features/clubs';
import { Gradient } from '@/ui/layout/Gradient';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { LeagueColors } from '../../featureColours';
import { GuildsPurchasableRewards } from '../../store/controls/GuildsPurchasableRewards';
import { PrizePicture } from '../rewards/PrizePicture';
import type { Prize } from '../rewards/prizes';
import type { ClubReward } from './WeekResults';

/** More do not fit beside the text. */
const kMostPrizes = 3;

/**
 * The box goes in front, so the cut to three can only drop goods. With a box and three coin
 * products, the result is the box and the first two products.
 */
function prizesOf({ coin_products = [], package_thumbnail }: ClubReward): readonly Prize[] {
  const goods = coin_products.map(({ product_identifier: productId, quantity }) => ({ productId, quantity }));
  // The reward names only the picture of its box, so that name serves as productId too, and
  // thereby as the React key further down. A missing or empty name gives no box.
  const boxes = package_thumbnail
    ? [{ productId: package_thumbnail, thumbnail: package_thumbnail, roll_definition: {} }]
    : [];
  return [...boxes, ...goods].slice(0, kMostPrizes);
}

/** How many things of the clubs' store stand beside the text. */
const kNumShownPurchasableRewards = 5;

interface MemberPrizesProps {
  reward: ClubReward;
  /** Into which the club has climbed. */
  newTier: string | undefined;
}

/** What the week has brought to everybody in the club, and what its store has for them now. */
export const MemberPrizes = observer(function MemberPrizes({ newTier, reward }: MemberPrizesProps) {
  // Taken out of the store and called on its own below, so it must work without its `this`.
  const { sameLeagueTierPromotion } = DependencyContainer.get(DomainStoreTypes.GuildsLeaderboard);
  // The results dialog passes a tier only after a promotion; otherwise the lookup starts from
  // undefined. At most five items are kept.
  const goods = DependencyContainer.get(DomainStoreTypes.GuildsStore)
    .getItemDataForLeague(GuildsLeaderboardUtils.getLeagueFromTier(newTier))
    .slice(0, kNumShownPurchasableRewards);
  const prizes = prizesOf(reward);
  const hasRewards = prizes.length > 0;
  // Keeps an empty panel off the screen, for instance after a promotion with no payment and no
  // goods in the store.
  if (!hasRewards && goods.length === 0) return null;
  // Only chooses between two texts for the store line. Without a new tier it is false, and the
  // check against the store is not made.
  const isNewLeague = newTier !== undefined && !sameLeagueTierPromotion(newTier);
  return (
    <Gradient colors={LeagueColors.panel} style={styles.panel}>
      {hasRewards && (
        <View style={styles.line}>
          <FittingText numberOfLines={2} style={styles.text}>
            {loc('guilds_eow_every_member')}
          </FittingText>
          {prizes.map(prize => (
            <Gradient key={prize.productId} colors={LeagueColors.prize} style={styles.prize}>
              <PrizePicture prize={prize} height={42} />
            </Gradient>
          ))}
        </View>
      )}
      {goods.length > 0 && (
        <View style={[styles.line, styles.store]}>
          <FittingText numberOfLines={2} style={styles.storeText}>
            {loc(isNewLeague ? 'guilds_eow_store_unlocked_text' : 'guilds_eow_store_tier_promotion_text')}
          </FittingText>
          <GuildsPurchasableRewards itemData={goods} />
        </View>
      )}
    </Gradient>
  );
});

/**
 * The widths explain the limit of three prizes: three tiles of 62, three gaps of 10 and paddings
 * of 18 and 16 take 250 of the 342 points, which leaves 92 for the text.
 */
const styles = StyleSheet.create({
  panel: {
    width: 342,
    borderRadius: 18,
    boxShadow: `0 4px 0 ${LeagueColors.panelBack}, inset 0 2px 0 #FFFFFF29`,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: 10, height: 82, paddingLeft: 18, paddingRight: 16 },
  store: { height: 64, borderTopWidth: 1, borderTopColor: LeagueColors.panelLine },
  storeText: { flex: 1, fontFamily: FontNames.museo500, fontSize: 16, lineHeight: 19, color: LeagueColors.panelText },
  text: { flex: 1, fontFamily: FontNames.museo700, fontSize: 17, lineHeight: 21, color: NeutralColors.white },
  prize: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 62,
    height: 58,
    borderRadius: 15,
    boxShadow: `0 4px 0 ${LeagueColors.prizeBack}, inset 0 2px 0 ${NeutralColors.white}`,
  },
});
