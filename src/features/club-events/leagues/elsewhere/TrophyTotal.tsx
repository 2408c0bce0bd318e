import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import { GuildsTrophyCount } from '@/features/clubs/later';
import type { LeaderboardUserModel } from '@/features/leaderboards';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { withTooltip } from '@/ui/tooltip/withTooltip';
import { openTooltip } from '../rewards/RankPrizes';
import { GuildsLeaderboardTaxonomy } from '../taxonomy/GuildsLeaderboardTaxonomy';
import '../texts/leagueTexts';

const { ShowGuildsTrophyCountTooltip } = AppEvents;

/** It lies on the club's own button, which is the one that screen readers find. */
const Total = ({ row }: { row: LeaderboardUserModel }) => (
  <BetterTouchableOpacity
    accessible={false}
    accessibilityRole="none"
    activeOpacity={1}
    hitSlop={10}
    onPress={() => openTooltip(ShowGuildsTrophyCountTooltip)}
    style={styles.total}
  >
    <GuildsTrophyCount leaderboardUserModel={row} />
  </BetterTouchableOpacity>
);
const GuildsTrophyCountWithTooltip = withTooltip(Total);

function trackTooltip(): void {
  const { currentGuild } = DependencyContainer.get(DomainStoreTypes.Guilds);
  if (currentGuild) GuildsLeaderboardTaxonomy.trackSummedTrophyTooltipShown(currentGuild);
}

/** What the player's club has won this week. */
export default observer(function TrophyTotal() {
  const { currentGuildLeaderboardUserModel: row, isEnabled } = DependencyContainer.get(
    DomainStoreTypes.GuildsLeaderboard,
  );
  if (!isEnabled || !row) return null;
  return (
    <GuildsTrophyCountWithTooltip
      row={row}
      event={ShowGuildsTrophyCountTooltip}
      tooltipText={loc('guilds_trophy_count_tooltip_text')}
      tooltipPosition="below"
      arrowAlignment="center"
      useStandardTooltip
      tooltipMinScreenMargin={16}
      onTooltipShown={trackTooltip}
    />
  );
});

const styles = StyleSheet.create({ total: { flexShrink: 0 } });
