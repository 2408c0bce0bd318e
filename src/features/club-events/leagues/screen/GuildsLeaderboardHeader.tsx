/*
 * Draws the head of the league's page: the tier's badge and name, a countdown while time is left,
 * and buttons for the rewards, for trophies and for the film. Board and tier come from the domain
 * store, the badge from the screen store, and without a board nothing is drawn. The rewards button
 * carries a tooltip that opens by the event `kRewardsTip`, so other code can show it without
 * knowing this component.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { kDayInMillis } from '@/core/time/TimeConstants';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { useIsNarrow } from '@/ui/hooks/useIsNarrow';
import { FittingText } from '@/ui/platform/FittingText';
import { CountdownClock } from '@/ui/progress/CountdownClock';
import { AccentColors, FontNames, NeutralColors } from '@/ui/theme/tokens';
import { withTooltip } from '@/ui/tooltip/withTooltip';
import { LeagueColors } from '../../featureColours';
import { tierName } from '../leagueLooks';
import { GuildsTrophySourcesButton, GuildsWatchToEarnButton } from '../slots';
import { GuildsLeaderboardTaxonomy } from '../taxonomy/GuildsLeaderboardTaxonomy';
import { HeaderPill } from './HeaderPill';
import { kRewardsTip, kTipTime } from './LeagueVisit';

/**
 * Made at module level, since a new wrapper in each render would remount the button and could drop
 * an open tooltip.
 */
const PillWithTooltip = withTooltip(HeaderPill);

/**
 * Records the press, then opens the rewards page without waiting for the navigation to finish.
 */
function showRewards(): void {
  GuildsLeaderboardTaxonomy.trackHeaderLeagueButtonClick();
  void DependencyContainer.get(ServiceTypes.Navigation).navigate({
    routeName: NavigationRouteName.GuildLeagueRewards,
  });
}

/** The tier in which the club plays, and the time that is left this week. */
export const GuildsLeaderboardHeader = observer(function GuildsLeaderboardHeader() {
  const { currentGuildLeaderboard: board, currentGuildTier } = DependencyContainer.get(
    DomainStoreTypes.GuildsLeaderboard,
  );
  const badge = DependencyContainer.get(ScreenStoreTypes.GuildsLeaderboard).tierBadgeMedium(currentGuildTier);
  // Has to stay above the early return: React needs the same hooks in the same order on each
  // render, and the board may come or go between two of them.
  const isNarrow = useIsNarrow();
  if (!board) return null;
  // Read in the observer, and used three times below: for whether there is a clock, for its time,
  // and for its colour. At 0 or less the clock is gone. With 25 hours left the capsule has its
  // normal colour, with 23 it turns scarlet, and at exactly one day it is still normal.
  const { timeLeftInMillis: timeLeft } = board;
  // The tracking method for the tooltip is handed over as a bare function, so it has to work
  // without `this`. On narrow screens the badge shrinks and the clock is held to one component.
  return (
    <View style={styles.header}>
      {badge && <Image source={badge} resizeMode="contain" style={[styles.badge, isNarrow && styles.smallBadge]} />}
      <View style={styles.texts}>
        <FittingText role="heading" numberOfLines={1} minimumFontScale={0.8} style={[styles.besideFilm, styles.tier]}>
          {tierName(currentGuildTier)}
        </FittingText>
        {timeLeft > 0 && (
          <View style={styles.besideFilm}>
            <CountdownClock
              timeRemaining={timeLeft}
              stringFormat={loc('guilds_leaderboard_time_left')}
              numComponents={isNarrow ? 1 : undefined}
              adjustsFontSizeToFit
              imageStyle={styles.clock}
              textStyle={styles.time}
              style={[styles.capsule, timeLeft < kDayInMillis && styles.lastDay]}
            />
          </View>
        )}
        <View style={styles.buttons}>
          <PillWithTooltip
            event={kRewardsTip}
            tooltipText={loc('guilds_league_tip_rewards')}
            arrowAlignment="left"
            useStandardTooltip
            useDynamicPositioning
            autoDismiss={kTipTime}
            onTooltipShown={GuildsLeaderboardTaxonomy.trackLeaderboardLeagueTooltipFTUEViewed}
            title={loc('guilds_league_rewards_button')}
            onPress={showRewards}
          />
          <GuildsTrophySourcesButton />
        </View>
      </View>
      <GuildsWatchToEarnButton />
    </View>
  );
});

/** The film's button lies in the corner. The buttons below reach under it. */
const kFilmRoom = 62;
/**
 * The two colours of the head, in the order in which the gradient runs down.
 */
const [top, bottom] = LeagueColors.head;

/**
 * Name and clock keep 62 free on the right through `besideFilm`, while the buttons use the full
 * width and wrap when they run out of it. The glow is centred at 62px, close to the middle of the
 * wide badge: 8 of padding and half of 110 make 63.
 */
const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 118,
    paddingLeft: 8,
    paddingRight: 14,
    backgroundImage: `radial-gradient(circle at 62px 50%, ${LeagueColors.glow}, transparent 130px), linear-gradient(${top}, ${bottom})`,
  },
  badge: { width: 110, height: 105 },
  smallBadge: { width: 92, height: 88 },
  texts: { flex: 1, alignItems: 'flex-start', gap: 4, paddingVertical: 10 },
  besideFilm: { maxWidth: '100%', paddingRight: kFilmRoom },
  tier: {
    fontFamily: FontNames.museo900,
    fontSize: 22,
    lineHeight: 26,
    color: NeutralColors.white,
  },
  capsule: {
    minHeight: 24,
    paddingLeft: 8,
    paddingRight: 11,
    borderRadius: 12,
    backgroundColor: LeagueColors.capsule,
  },
  lastDay: { backgroundColor: AccentColors.scarlet },
  clock: { width: 13, height: 13, tintColor: NeutralColors.white },
  time: { flexShrink: 1, marginLeft: 5, fontFamily: FontNames.museo500, fontSize: 14, color: NeutralColors.white },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 7, marginTop: 4 },
});
