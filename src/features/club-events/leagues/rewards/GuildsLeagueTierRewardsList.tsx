import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { GuildsLeaderboardUtils } from '@/features/clubs';
import { InteractionManager } from '@/ui/platform/InteractionManager';
import { FittingText } from '@/ui/platform/FittingText';
import { stackedPlaces } from '@/ui/layout/stackedPlaces';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { withTooltip } from '@/ui/tooltip/withTooltip';
import '../texts/leagueTexts';
import { GuildsLeagueTierRewardCell, type TierReward } from './GuildsLeagueTierRewardCell';
import { GuildsLeagueTierRewardTooltip } from './GuildsLeagueTierRewardTooltip';
import { openTooltip } from './RankPrizes';

const GuildsLeagueTierRewardCellWithTooltip = withTooltip(GuildsLeagueTierRewardCell);

/** Along the strip, in points. */
const kCell = 100;
const kCurrentCell = 120;
export const kTierRewardsHeight = 160;

/** What first place brings in each tier of a league. The club's own tier is larger, and in sight. */
export const GuildsLeagueTierRewardsList = observer(function GuildsLeagueTierRewardsList({
  league,
}: {
  league: string;
}) {
  const { currentTier, guildLeaderboardConfigModel, guildLeaderboardRewardConfigModel } = DependencyContainer.get(
    DomainStoreTypes.GuildsLeaderboard,
  );
  const { leagueColor } = DependencyContainer.get(ScreenStoreTypes.GuildsLeaderboard);
  const strip = useRef<FlatList<TierReward>>(null);
  const { getLeagueFromTier, getLeagueString } = GuildsLeaderboardUtils;
  const tiers = guildLeaderboardConfigModel?.tiers.filter(tier => getLeagueFromTier(tier) === league) ?? [];
  const rewards = tiers.flatMap((tier): TierReward | [] => {
    const rewardData = guildLeaderboardRewardConfigModel.rewardsFor(tier, 1);
    return rewardData ? { tier, rewardData } : [];
  });
  const places = stackedPlaces(rewards.map(({ tier }) => (tier === currentTier ? kCurrentCell : kCell)));
  const current = rewards.findIndex(({ tier }) => tier === currentTier);
  const name = getLeagueString(league, guildLeaderboardConfigModel?.locStrings);

  const explain = (index: number, event: string) => {
    strip.current?.scrollToIndex({ index, viewPosition: 0.5, animated: true });
    InteractionManager.runAfterInteractions(() => requestAnimationFrame(() => openTooltip(event)));
  };
  return (
    <View style={styles.league}>
      <FittingText role="heading" numberOfLines={1} style={[styles.title, { color: leagueColor(league) }]}>
        {sprintf(loc('guilds_league_rewards_title'), name.charAt(0).toLocaleUpperCase() + name.slice(1))}
      </FittingText>
      <FlatList
        ref={strip}
        horizontal
        data={rewards}
        keyExtractor={({ tier }) => tier}
        getItemLayout={(_, index) => ({ ...(places[index] ?? { length: 0, offset: 0 }), index })}
        initialScrollIndex={Math.max(0, current - 1)}
        showsHorizontalScrollIndicator={false}
        renderItem={({ index, item }) => {
          const isCurrentTier = index === current;
          const event = `${league}_${item.tier}`;
          return (
            <View style={[styles.place, { width: places[index]?.length, zIndex: isCurrentTier ? 0 : 1 }]}>
              <GuildsLeagueTierRewardCellWithTooltip
                event={event}
                tooltipPosition="above"
                arrowAlignment="right"
                tooltipContent={() => <GuildsLeagueTierRewardTooltip rewards={item.rewardData} />}
                tooltipMinScreenMargin={16}
                useStandardTooltip
                useDynamicPositioning
                backgroundColor={NeutralColors.white}
                isCurrentTier={isCurrentTier}
                league={league}
                tierRewardData={item}
                onPress={() => explain(index, event)}
              />
            </View>
          );
        }}
        style={styles.strip}
        contentContainerStyle={styles.content}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  league: { width: '100%', height: kTierRewardsHeight },
  title: { fontFamily: FontNames.museo700, fontSize: 15, lineHeight: 18, textAlign: 'center' },
  strip: { width: '100%', height: 142 },
  content: { alignItems: 'center', justifyContent: 'center', minWidth: '100%', paddingHorizontal: 6.5 },
  place: { alignItems: 'center' },
});
