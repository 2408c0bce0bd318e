import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { StandardSecondaryButton } from '@/ui/buttons/StandardSecondaryButton';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { Gradient } from '@/ui/layout/Gradient';
import { LoadingSpinner } from '@/ui/loading/LoadingSpinner';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, Fonts, MainColors, NeutralColors, radii, spacing } from '@/ui/theme/tokens';
import { cutAfter } from '../controls/guildTexts';
import { ClubSurfaceColors, GuildOneClickJoinColors } from '../featureColours';
import { hasLeagues } from '../neighbours';
import { GuildsTaxonomy } from '../taxonomy/GuildsTaxonomy';
import { GuildOneClickJoinCell } from './GuildOneClickJoinCell';

/** The card as the list of clubs begins with it. */
export const GuildOneClickJoinDiscoverCell = () => (
  <GuildOneClickJoinCell
    style={styles.oneClick}
    onView={GuildsTaxonomy.trackQuickJoinCardView}
    onPress={GuildsTaxonomy.trackQuickJoinCardClick}
  />
);

/** Says what clubs are good for, where none can be joined at once. */
export const GuildDiscoverJoinCell = observer(function GuildDiscoverJoinCell({ onPress }: { onPress: () => unknown }) {
  const { joinCoinReward, shouldGrantJoinReward: hasReward } = DependencyContainer.get(ScreenStoreTypes.Guilds);
  useMountEffect(() => GuildsTaxonomy.trackGuildsDiscoverBannerViewed(hasReward));
  const press = () => {
    GuildsTaxonomy.trackGuildsDiscoverBannerClicked(hasReward);
    onPress();
  };
  const title = hasReward && !hasLeagues() ? 'guilds_discover_join_title' : 'guilds_discover_join_title_safety';
  return (
    <BetterTouchableOpacity onPress={press} style={styles.oneClick}>
      <Gradient
        colors={[GuildOneClickJoinColors.gradientStart, GuildOneClickJoinColors.gradientEnd]}
        style={styles.banner}
      >
        <FittingText numberOfLines={2} style={styles.bannerTitle}>
          {loc(title)}
        </FittingText>
        <FittingText numberOfLines={3} minimumFontScale={0.8} style={styles.bannerText}>
          {loc('guilds_discover_join_body_safety')}
        </FittingText>
        {joinCoinReward > 0 && (
          <View style={styles.reward}>
            <Image source={Images.icon_coin_small} style={styles.coin} />
            <FittingText style={styles.bannerText}>
              {sprintf(loc('guilds_join_reward_coins'), joinCoinReward)}
            </FittingText>
          </View>
        )}
      </Gradient>
    </BetterTouchableOpacity>
  );
});

interface ShowMoreProps {
  readonly isLoading: boolean;
  readonly shownAll: boolean;
  readonly onShowMorePress: () => unknown;
  readonly onGoBackPress: () => unknown;
}

/** Ends the card of recommended clubs. */
export const GuildsDiscoverShowMoreCell = ({ isLoading, shownAll, onShowMorePress, onGoBackPress }: ShowMoreProps) => (
  <View style={styles.more}>
    {isLoading ? (
      <LoadingSpinner style={styles.spinner} />
    ) : (
      <BetterTouchableOpacity
        debounceDuration={300}
        onPress={shownAll ? onGoBackPress : onShowMorePress}
        style={styles.moreButton}
      >
        <FittingText numberOfLines={1} style={styles.moreText}>
          {loc(shownAll ? 'guilds_go_back' : 'guilds_view_more')}
        </FittingText>
        <Image
          source={shownAll ? Images.icon_chevron_up_white : Images.icon_chevron_down_white}
          resizeMode="contain"
          style={styles.chevron}
        />
      </BetterTouchableOpacity>
    )}
  </View>
);

export const GuildsDiscoverShowMoreRecommendations = observer(function GuildsDiscoverShowMoreRecommendations({
  onGoBackPress,
}: Pick<ShowMoreProps, 'onGoBackPress'>) {
  const guildsUIStore = DependencyContainer.get(ScreenStoreTypes.Guilds);
  const showMore = () => {
    GuildsTaxonomy.trackMoreRecommendationClick();
    guildsUIStore.updateRecommendationList();
  };
  return (
    <GuildsDiscoverShowMoreCell
      isLoading={guildsUIStore.isFetchingRecommendations}
      shownAll={guildsUIStore.shownAllRecommendations}
      onShowMorePress={showMore}
      onGoBackPress={onGoBackPress}
    />
  );
});

const kLongestTerm = 13;

interface NoResultsProps {
  /** Nothing where the player has only chosen kinds of clubs. */
  readonly searchTerm: string | undefined;
  readonly onPress: () => unknown;
}

/** A search has found nothing. */
export function GuildsSearchNoResults({ searchTerm, onPress }: NoResultsProps) {
  const term = searchTerm
    ? sprintf(loc('guilds_search_term'), cutAfter(kLongestTerm, searchTerm))
    : loc('guilds_search_no_results_filters');
  return (
    <View style={styles.nothing}>
      <Image source={Images.image_clubs_no_results} style={styles.nothingPicture} />
      <FittingText numberOfLines={2} style={styles.nothingText}>
        {sprintf(loc('guilds_search_no_results'), term)}
      </FittingText>
      <StandardSecondaryButton buttonSize="small" disableUpperCasing onPress={onPress}>
        {loc('guilds_search_different_name')}
      </StandardSecondaryButton>
    </View>
  );
}

const styles = StyleSheet.create({
  oneClick: { marginTop: 14, marginHorizontal: spacing.listSide },
  banner: {
    gap: 6,
    padding: 18,
    borderRadius: radii.card,
    boxShadow: `0 4px 0 ${ClubSurfaceColors.oneTapBack}`,
  },
  bannerTitle: { fontFamily: FontNames.museo900, fontSize: 22, lineHeight: 26, color: NeutralColors.white },
  bannerText: { fontFamily: FontNames.museo500, fontSize: 16, lineHeight: 21, color: NeutralColors.white },
  reward: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  coin: { width: 24, height: 24 },
  more: { alignItems: 'center', justifyContent: 'center', minHeight: 52 },
  moreButton: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    alignSelf: 'stretch',
    minHeight: 52,
  },
  moreText: { fontFamily: FontNames.museo700, fontSize: 16, lineHeight: 22, color: ClubSurfaceColors.link },
  chevron: { width: 14, height: 10, tintColor: ClubSurfaceColors.link },
  spinner: { width: 35, height: 35 },
  nothing: {
    alignItems: 'center',
    gap: 12,
    minHeight: 186,
    marginTop: 14,
    marginHorizontal: spacing.listSide,
    padding: 16,
    borderRadius: radii.card,
    backgroundColor: MainColors.cardBackground,
    boxShadow: `0 2px 0 ${ClubSurfaceColors.cardBack}`,
  },
  nothingPicture: { width: 75, height: 75 },
  nothingText: { ...Fonts.body, color: NeutralColors.quillInk, textAlign: 'center' },
});
