import { observer } from 'mobx-react-lite';
import { FlatList, StatusBar, StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { ClubHead } from '@/features/clubs/later';
import { belowBanner } from '@/shell/headers/BelowBanner';
import { FocusedBackLayer } from '@/shell/navigation/FocusedBackLayer';
import { HeaderLeftButton } from '@/ui/controls/HeaderLeftButton';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { ScreenWithLoadingSpinner } from '@/ui/loading/ScreenWithLoadingSpinner';
import { FittingText } from '@/ui/platform/FittingText';
import { ClubNeutralColors, FontNames, NeutralColors } from '@/ui/theme/tokens';
import { GuildsLeaderboardTaxonomy } from '../taxonomy/GuildsLeaderboardTaxonomy';
import '../texts/leagueTexts';
import { GuildsLeagueTierRewardsList, kTierRewardsHeight } from './GuildsLeagueTierRewardsList';

const kGap = 16;
const kPlace = kTierRewardsHeight + kGap;

/** What there is to win in all leagues, the highest first. It opens at the club's own. */
export default belowBanner(
  observer(function GuildLeagueRewards() {
    const { currentLeague, leagues } = DependencyContainer.get(DomainStoreTypes.GuildsLeaderboard);
    useMountEffect(GuildsLeaderboardTaxonomy.trackLeagueScreenViewed);
    return (
      <View style={styles.screen}>
        <StatusBar barStyle="light-content" />
        <ClubHead style={styles.head}>
          <FocusedBackLayer>
            <HeaderLeftButton color={NeutralColors.white} />
          </FocusedBackLayer>
          <FittingText role="heading" numberOfLines={1} style={styles.title}>
            {loc('guilds_league_rewards_button')}
          </FittingText>
          <View style={styles.balance} />
        </ClubHead>
        <ScreenWithLoadingSpinner name="GuildLeagueRewards" isLoading={leagues.length === 0} style={styles.screen}>
          <FlatList
            data={leagues}
            keyExtractor={league => league}
            getItemLayout={(_, index) => ({ length: kPlace, offset: kPlace * index, index })}
            initialScrollIndex={Math.max(0, leagues.indexOf(currentLeague ?? ''))}
            initialNumToRender={leagues.length}
            renderItem={({ item }) => (
              <View style={styles.place}>
                <GuildsLeagueTierRewardsList league={item} />
              </View>
            )}
            style={styles.list}
          />
        </ScreenWithLoadingSpinner>
      </View>
    );
  }),
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: ClubNeutralColors.bg },
  head: { flexDirection: 'row', alignItems: 'center', minHeight: 48, paddingHorizontal: 4 },
  title: {
    flex: 1,
    fontFamily: FontNames.museo700,
    fontSize: 22,
    lineHeight: 28,
    color: NeutralColors.white,
    textAlign: 'center',
  },
  /** As wide as the way back, so that the title stands in the middle. */
  balance: { width: 44 },
  list: { flex: 1 },
  place: { height: kPlace, paddingTop: kGap },
});
