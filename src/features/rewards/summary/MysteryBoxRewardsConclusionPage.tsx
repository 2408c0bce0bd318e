/*
 * Lays out all rewards on swipeable pages, with a purse above if there are coins, a picture of
 * Otto and one button below. Window height and font scale decide how many rewards fit on a page,
 * and `layOut` turns that into pages, rows and a height. `RewardPages` draws from the same layout,
 * so the reserved height and the cells agree. The button and hardware back both run `collect`,
 * which waits for the coins to land before it calls `onPress`.
 */
import { observer } from 'mobx-react-lite';
import { type ReactNode, useRef, useState } from 'react';
import { type HostInstance, Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { kRewardsFlowRewardsPopAnimationDuration } from '@/ui/animation/rewardTimings';
import { ZoomInView } from '@/ui/animation/ZoomInView';
import { PagingSwiper } from '@/ui/carousel/PagingSwiper';
import { OverlayPrimaryButton } from '@/ui/overlay/standard/overlayButtons';
import { useHardwareBack } from '@/ui/platform/BackButtonInterceptor';
import { FittingText } from '@/ui/platform/FittingText';
import { kProductRewardCellContainerSize } from '@/ui/rewards/ProductRewardCell';
import { Fonts, semantic } from '@/ui/theme/tokens';
import { RewardsTitle } from '../boxes/pages/RewardsTitle';
import { allRewards, type MysteryBoxRewardsData } from '../models/MysteryBoxRewardsData';
import { LandingCoins, type LandingCoinsHandle } from './LandingCoins';
import { rewardDescription } from './rewardDescription';
import { nameOfProduct } from './nameOfProduct';
import { rewardNameHeight, RewardWithTooltip } from './RewardWithTooltip';

export interface MysteryBoxRewardsConclusionPageProps {
  /**
   * Also carries `coinBalanceBefore`, from which the purse starts to count.
   */
  mysteryBoxRewardData: MysteryBoxRewardsData;
  /** Runs when the coins among the rewards have landed. */
  onPress: () => unknown;
  title?: string | undefined;
  subtitle?: string | undefined;
  hideTitle?: boolean | undefined;
  /** For a title that the caller draws. */
  reservedTitleHeight?: number | undefined;
  itemsPerPage?: number | undefined;
  showsButtons?: boolean | undefined;
  carouselNextButton?: ReactNode;
  carouselPrevButton?: ReactNode;
  onPageChange?: ((page: number) => unknown) | undefined;
  buttonText?: string | undefined;
  showSummaryText?: boolean | undefined;
}

/**
 * Three rows of three, unless the caller asks for another number.
 */
const kItemsPerPage = 9;
/** In two rows: a small screen has no room for a third. */
const kItemsOnSmallPage = 6;
/**
 * Height of the window in points. Below it the page saves on padding, on the hint and on the
 * number of rows.
 */
const kSmallScreen = 600;
/** In points. With less room there is nothing to see of Otto. */
const kLeastOtto = 60;
const otto = { duration: 400 };

/**
 * Adds up what was granted of coin products and passes over everything else. The result decides
 * whether there is a purse, and how much it counts.
 */
function coinsAmong(rewards: ReturnType<typeof allRewards>): number {
  const economyStore = DependencyContainer.get(DomainStoreTypes.Economy);
  return rewards
    .filter(({ productIdentifier }) => economyStore.isProductCoinType(productIdentifier))
    .reduce((sum, { grantedCount }) => sum + grantedCount, 0);
}

/** How the rewards stand on pages, and how high each page is. */
function layOut(rewards: ReturnType<typeof allRewards>, itemsPerPage: number) {
  // Four rewards stand two by two, as three in a row would leave one alone. This looks at the
  // number of all rewards, not at those of one page.
  const perRow = rewards.length === 4 ? 2 : 3;
  // Fourteen rewards at six to a page give pages of 6, 6 and 2. The last page may be short, and
  // without rewards there are no pages.
  const pages = Array.from({ length: Math.ceil(rewards.length / itemsPerPage) }, (_, page) =>
    rewards.slice(page * itemsPerPage, (page + 1) * itemsPerPage),
  );
  // The fullest page sets the rows for all. Seven rewards on one page at three to a row need 3,
  // and without rewards the 1 keeps a row's height.
  const rows = Math.max(1, ...pages.map(page => Math.ceil(page.length / perRow)));
  // Each row has room for the cell and for the name below it. The 30 points are for the dots,
  // which only more than one page needs.
  const height = rows * (kProductRewardCellContainerSize + rewardNameHeight()) + (pages.length > 1 ? 30 : 0);
  return { height, itemsPerPage, pages, perRow, rows };
}

/** All that the player has got, each of it with a word on what it is good for, and one button. */
export const MysteryBoxRewardsConclusionPage = observer((props: MysteryBoxRewardsConclusionPageProps) => {
  const { mysteryBoxRewardData, hideTitle, reservedTitleHeight, showSummaryText = true, buttonText, onPress } = props;
  const { fontScale, height } = useWindowDimensions();
  // Differs from `hasTwoRows` in large type: at a height of 650 the window is not small, but with
  // a font scale above 1 the limit rises to 690 and pages hold two rows.
  const isSmall = height < kSmallScreen;
  // A title in large type takes the room of a row where there is little.
  const hasTwoRows = height < (fontScale > 1 ? 1.15 : 1) * kSmallScreen;
  const purse = useRef<LandingCoinsHandle>(null);
  const rewardsArea = useRef<HostInstance>(null);
  // Set when collecting begins and not set back, so the button stays disabled for as long as the
  // page is mounted.
  const [isLanding, setLanding] = useState(false);
  // Starts as true and is corrected by the layout of Otto's area. That area has its size from its
  // own style, not from the picture, so hiding Otto does not change the measurement and bring him
  // back.
  const [hasRoomForOtto, setRoomForOtto] = useState(true);

  const rewards = allRewards(mysteryBoxRewardData);
  const coins = coinsAmong(rewards);
  const { itemsPerPage = kItemsPerPage } = props;
  // A limit and not a replacement: on a low window a caller's 4 stays 4, while 9 becomes 6.
  const layout = layOut(rewards, hasTwoRows ? Math.min(itemsPerPage, kItemsOnSmallPage) : itemsPerPage);

  async function collect(): Promise<void> {
    // Covers hardware back, which the disabled button does not stop.
    if (isLanding) return;
    setLanding(true);
    // The coins start from the middle of the whole rewards area. Without coins there is no purse,
    // the ref is null and `onPress` follows without a flight.
    await purse.current?.land(rewardsArea.current);
    onPress();
  }
  // Back collects as the button does, and returning true keeps the press from being handled
  // elsewhere.
  useHardwareBack(() => {
    void collect();
    return true;
  });

  return (
    <View pointerEvents="box-none" style={styles.page}>
      {coins > 0 && (
        <View style={styles.purse}>
          <LandingCoins ref={purse} coins={coins} balanceBefore={mysteryBoxRewardData.coinBalanceBefore} />
        </View>
      )}
      {hideTitle ? (
        <View style={{ height: reservedTitleHeight }} />
      ) : (
        <RewardsTitle title={props.title ?? loc('mystery_box_summary_title')} subtitle={props.subtitle} />
      )}
      <View pointerEvents="box-none" style={styles.middle}>
        <View
          onLayout={({ nativeEvent }) => setRoomForOtto(nativeEvent.layout.height >= kLeastOtto)}
          style={styles.otto}
        >
          {hasRoomForOtto && (
            <ZoomInView animationConfig={otto} style={styles.picture}>
              <Image source={Images.image_rewards} resizeMode="contain" style={styles.picture} />
            </ZoomInView>
          )}
        </View>
        <View ref={rewardsArea} collapsable={false} style={{ height: layout.height }}>
          <RewardPages layout={layout} {...props} />
        </View>
        {/* Otto needs its room more. */}
        {showSummaryText && !(isSmall && layout.rows > 1) && (
          <FittingText numberOfLines={2} style={styles.hint}>
            {loc('mystery_box_tooltip_prompt')}
          </FittingText>
        )}
      </View>
      <View style={{ paddingBottom: isSmall ? 24 : 40 }}>
        <OverlayPrimaryButton
          keepOpenOnPress
          disabled={isLanding}
          text={buttonText ?? loc('mystery_box_collect')}
          onPress={() => void collect()}
        />
      </View>
    </View>
  );
});

/**
 * Derived from what `layOut` returns, so a change there reaches the drawing of the pages.
 */
type RewardPagesProps = { layout: ReturnType<typeof layOut> } & Pick<
  MysteryBoxRewardsConclusionPageProps,
  'carouselNextButton' | 'carouselPrevButton' | 'onPageChange' | 'showsButtons'
>;

/**
 * The grid wraps by width: 200 for two to a row and 280 for three, which has to match `perRow` in
 * the layout. Delays run on across pages: with six to a page, the third reward of the second page
 * has 6 + 2 = 8 steps to wait. Arrows are drawn only if the caller wants them and there is more
 * than one page.
 */
const RewardPages = ({ layout, ...props }: RewardPagesProps) => (
  <PagingSwiper
    loop={false}
    height={layout.height}
    showsButtons={props.showsButtons && layout.pages.length > 1}
    nextButton={props.carouselNextButton}
    prevButton={props.carouselPrevButton}
    onIndexChanged={props.onPageChange}
    paginationStyle={styles.dots}
  >
    {layout.pages.map((page, pageIndex) => (
      <View key={pageIndex} style={[styles.grid, { width: layout.perRow === 2 ? 200 : 280 }]}>
        {page.map((reward, index) => (
          <RewardWithTooltip
            key={reward.productIdentifier}
            text={rewardDescription(reward.productIdentifier)}
            reward={reward}
            name={nameOfProduct(reward.productIdentifier, reward.grantedCount)}
            delay={(pageIndex * layout.itemsPerPage + index) * kRewardsFlowRewardsPopAnimationDuration}
          />
        ))}
      </View>
    ))}
  </PagingSwiper>
);

/**
 * `otto` is the part that shrinks when the middle gets tight, while the rewards area keeps the
 * height that `layOut` worked out.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  purse: { paddingTop: 10, pointerEvents: 'none' },
  middle: { flex: 1, justifyContent: 'center', paddingBottom: 12 },
  /** He takes the room that the rewards leave. */
  otto: { flexShrink: 1, height: 330, marginBottom: 12, pointerEvents: 'none' },
  picture: { width: '100%', height: '100%' },
  grid: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignSelf: 'center', justifyContent: 'center' },
  dots: { bottom: 4 },
  hint: {
    ...Fonts.label3,
    marginTop: 16,
    marginHorizontal: 20,
    textAlign: 'center',
    color: semantic.textOnVelvet,
    opacity: 0.85,
  },
});
