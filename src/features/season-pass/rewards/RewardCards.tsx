import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { carouselNextButton, carouselPrevButton } from '@/features/rewards/later';
import { kRewardsFlowRewardsPopAnimationDuration } from '@/ui/animation/rewardTimings';
import { PagingSwiper } from '@/ui/carousel/PagingSwiper';
import { SeasonPassTaxonomy } from '../taxonomy/SeasonPassTaxonomy';
import type { ClaimedGoods } from './readClaim';
import { heightOfCard, RewardCard } from './RewardCard';
import { kColumnWidth } from './RewardsStage';

interface RewardCardsProps {
  goods: readonly ClaimedGoods[];
  /** Until then their place is kept. */
  areShown: boolean;
}

const kPerRow = 4;
/** Below this height of the window one row has to do. */
const kLowWindow = 700;
const [kSide, kGap, kLargestCard] = [14, 10, 82];
/** Beside several pages. */
const kArrow = 16;
/** Crowns rise above their cards. */
const kCrownRoom = 18;
const kDots = 22;

/** All goods of a claim, a page at a time. */
export function RewardCards({ areShown, goods }: RewardCardsProps) {
  const { height, width } = useWindowDimensions();
  const perPage = height < kLowWindow ? kPerRow : 2 * kPerRow;
  const hasOthers = goods.length > perPage;
  const margin = kSide + (hasOthers ? kArrow : 0);
  const side = Math.min(kLargestCard, Math.floor((Math.min(width, kColumnWidth) - 2 * margin) / kPerRow) - kGap);
  const pages = Array.from({ length: Math.ceil(goods.length / perPage) }, (_, page) =>
    goods.slice(page * perPage, (page + 1) * perPage),
  );
  const rows = Math.ceil(Math.min(goods.length, perPage) / kPerRow);
  return (
    <PagingSwiper
      loop={false}
      showsButtons={hasOthers && areShown}
      prevButton={carouselPrevButton}
      nextButton={carouselNextButton}
      onIndexChanged={page => SeasonPassTaxonomy.trackRewardPageViewed(page + 1)}
      height={rows * (heightOfCard(side) + kCrownRoom) + (hasOthers ? kDots : 0)}
      paginationStyle={styles.dots}
    >
      {pages.map((page, place) => (
        <View key={place} style={[styles.page, { marginHorizontal: margin }]}>
          {page.map((each, index) => (
            <RewardCard
              key={each.productIdentifier}
              goods={each}
              side={side}
              isShown={areShown}
              // Pages that come later are there already.
              delay={place === 0 ? index * kRewardsFlowRewardsPopAnimationDuration : 0}
            />
          ))}
        </View>
      ))}
    </PagingSwiper>
  );
}

const styles = StyleSheet.create({
  page: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: kGap / 2,
    rowGap: kCrownRoom,
    paddingTop: kCrownRoom,
  },
  dots: { bottom: 2 },
});
