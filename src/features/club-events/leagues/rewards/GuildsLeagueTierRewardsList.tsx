/*
 * Shows what first place brings in the tiers of one league, as a row of cells with tooltips, and
 * adds a sentence below when the club's own tier is among them. The rewards come from the
 * leaderboard store, cut down to the league, and the one whose tier equals `currentTier` becomes
 * `own`. That single value drives the heading, the larger cell, the extra space and the sentence.
 * A press on a cell emits an event whose name ties it to that cell's tooltip.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { afterNumber } from '@/core/text/afterNumber';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { GuildsLeaderboardUtils } from '@/features/clubs';
import { ClubSurfaceColors } from '@/features/clubs/later';
import { HighlightText } from '@/ui/controls/HighlightText';
import { useIsNarrow } from '@/ui/hooks/useIsNarrow';
import { FontNames, MainColors, NeutralColors, radii } from '@/ui/theme/tokens';
import { withTooltip } from '@/ui/tooltip/withTooltip';
import { LeagueColors } from '../../featureColours';
import '../texts/leagueTexts';
import { GuildsLeagueTierRewardCell, type TierReward } from './GuildsLeagueTierRewardCell';
import { GuildsLeagueTierRewardTooltip } from './GuildsLeagueTierRewardTooltip';
import { LeagueHeading } from './LeagueHeading';
import { isBox, nameOfPrize, prizesIn } from './prizes';
import { openTooltip } from './RankPrizes';

/**
 * Wrapped once, outside the components: a wrapper made during a render would be a new component
 * type each time, and React would remount the cell and lose its state.
 */
const GuildsLeagueTierRewardCellWithTooltip = withTooltip(GuildsLeagueTierRewardCell);

/**
 * Asks for rank 1 in the tiers whose league matches, in the order of the config. A tier without
 * such a reward is left out, so the result can be shorter than the league, or empty.
 */
function rewardsOf(league: string): readonly TierReward[] {
  const { guildLeaderboardConfigModel: config, guildLeaderboardRewardConfigModel: rewards } = DependencyContainer.get(
    DomainStoreTypes.GuildsLeaderboard,
  );
  // Without a config the list is empty, and the league is drawn with its heading alone.
  const tiers = config?.tiers.filter(tier => GuildsLeaderboardUtils.getLeagueFromTier(tier) === league) ?? [];
  return tiers.flatMap((tier): TierReward | [] => {
    const rewardData = rewards.rewardsFor(tier, 1);
    // `flatMap` flattens the empty array away, so one pass both maps and filters.
    return rewardData ? { tier, rewardData } : [];
  });
}

/** What first place brings in each tier of a league, side by side. The club's own tier is larger, and told in words. */
export const GuildsLeagueTierRewardsList = observer(function GuildsLeagueTierRewardsList({
  league,
}: {
  league: string;
}) {
  const { currentTier } = DependencyContainer.get(DomainStoreTypes.GuildsLeaderboard);
  const isNarrow = useIsNarrow();
  const rewards = rewardsOf(league);
  // Undefined when no reward in this league belongs to the club's tier; the league is then drawn
  // at normal size and without the sentence.
  const own = rewards.find(({ tier }) => tier === currentTier);
  return (
    <View style={[styles.league, own && styles.own]}>
      <LeagueHeading league={league} isOwn={own !== undefined} />
      <View style={[styles.tiers, isNarrow && styles.closeTiers, own && styles.besideOwn]}>
        {rewards.map(reward => (
          <Tier key={reward.tier} league={league} reward={reward} isCurrentTier={reward === own} />
        ))}
      </View>
      {own && <Prize reward={own} />}
    </View>
  );
});

interface TierProps {
  readonly league: string;
  readonly reward: TierReward;
  readonly isCurrentTier: boolean;
}

const Tier = ({ league, reward, isCurrentTier }: TierProps) => {
  // Names the tooltip's event, such as `gold_guilds-gold-3`. The cell's `event` and `openTooltip`
  // must get the same string, or the press does not reach this tooltip. The tier keeps it apart
  // from its neighbours.
  const event = `${league}_${reward.tier}`;
  return (
    <View style={isCurrentTier ? styles.ownTier : styles.tier}>
      <GuildsLeagueTierRewardCellWithTooltip
        event={event}
        tooltipPosition="above"
        arrowAlignment="right"
        tooltipContent={() => <GuildsLeagueTierRewardTooltip rewards={reward.rewardData} />}
        tooltipMinScreenMargin={16}
        useStandardTooltip
        useDynamicPositioning
        backgroundColor={NeutralColors.white}
        isCurrentTier={isCurrentTier}
        league={league}
        tierRewardData={reward}
        onPress={() => openTooltip(event)}
      />
    </View>
  );
};

/** "First place wins a gold box and 90 club coins" */
const Prize = observer(({ reward }: { reward: TierReward }) => {
  const prizes = prizesIn(reward.rewardData);
  const names = prizes.map(prize => afterNumber(nameOfPrize(prize)));
  // `prizesIn` puts boxes first, so a look at the first prize is enough. A box and some coins make
  // two names, which fill the sentence. A single prize, three prizes, or two without a box are
  // joined with commas instead, and no prizes give an empty text.
  const isBoxAndMore = prizes.length === 2 && isBox(prizes[0]!);
  return (
    <HighlightText adjustsFontSizeToFit numberOfLines={2} highlightTextStyle={styles.strong} style={styles.prize}>
      {isBoxAndMore ? sprintf(loc('guilds_league_rewards_first_place'), ...names) : names.join(', ')}
    </HighlightText>
  );
});

/**
 * Cells share the row by `flex`: with three tiers the own one gets 1.4 of 3.4 parts, about 41
 * percent of the room left after the gaps, but no more than 110.
 */
const styles = StyleSheet.create({
  league: {
    paddingTop: 6,
    paddingHorizontal: 10,
    paddingBottom: 12,
    borderRadius: radii.card,
    backgroundColor: MainColors.cardBackground,
    boxShadow: `0 2px 0 ${ClubSurfaceColors.cardBack}, 0 6px 14px rgba(44,33,70,0.08)`,
  },
  own: {
    paddingBottom: 14,
    boxShadow: `0 4px 0 ${LeagueColors.prizeBack}, 0 10px 18px rgba(44,33,70,0.14)`,
  },
  tiers: { flexDirection: 'row', alignItems: 'flex-end', gap: 6, marginTop: 8 },
  closeTiers: { gap: 4 },
  /** For the name of the own tier, which stands out at the top. */
  besideOwn: { marginTop: 16 },
  tier: { flex: 1, minWidth: 0 },
  ownTier: { flex: 1.4, minWidth: 0, maxWidth: 110 },
  prize: {
    marginTop: 16,
    fontFamily: FontNames.museo300,
    fontSize: 16,
    lineHeight: 20,
    color: NeutralColors.quillInk,
    textAlign: 'center',
  },
  strong: { fontFamily: FontNames.museo700 },
});
