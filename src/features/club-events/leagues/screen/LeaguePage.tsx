/*
 * Chooses what the league's page shows from the state of the leaderboard store: the board, the
 * rules for a club that has none, a failure page, or a loading page. Since the page is an
 * observer, it moves from one to the other as the store changes. Beside that it keeps one
 * `LeagueVisit`, which begins and ends with the focus of the screen and not with its mounting.
 */
import { useFocusEffect } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { OttoPage } from '@/ui/layout/OttoPage';
import { LoadingPage } from '@/ui/loading/LoadingPage';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { LeaderboardTrophyBoostWidget } from '../slots';
import { GuildsLeaderboardTaxonomy } from '../taxonomy/GuildsLeaderboardTaxonomy';
import '../texts/leagueTexts';
import { GuildsLeaderboardHeader } from './GuildsLeaderboardHeader';
import { GuildsLeaderboardList } from './GuildsLeaderboardList';
import { LeagueRules } from './LeagueRules';
import { LeagueVisit } from './LeagueVisit';

/** The league in which the player's club plays, or why there is none to see. */
export default observer(function LeaguePage() {
  const { currentGuildLeaderboard, hasLeaderboardFailed, hasNoLeaderboard } = DependencyContainer.get(
    DomainStoreTypes.GuildsLeaderboard,
  );
  // One visit object serves for as long as the page is mounted, through repeated `begin` and
  // `end`.
  const [visit] = useState(() => new LeagueVisit());
  // `useFocusEffect` runs its callback again when the function changes, so without `useCallback`
  // each redraw would end the visit and begin a new one.
  useFocusEffect(
    useCallback(() => {
      visit.begin();
      // Runs when the screen loses focus, and also when it unmounts while focused.
      return () => visit.end();
    }, [visit]),
  );
  // Checked first, so a board that is there stays in view even if `hasLeaderboardFailed` is set.
  if (currentGuildLeaderboard) {
    return (
      <View style={styles.page}>
        <GuildsLeaderboardHeader />
        <LeaderboardTrophyBoostWidget />
        <GuildsLeaderboardList />
      </View>
    );
  }
  if (hasNoLeaderboard) return <NewClub />;
  // Reached without a board and without word that there is none. A failure shows its page;
  // anything else counts as still loading.
  return hasLeaderboardFailed ? <GuildsUnavailableLeaderboard /> : <LoadingPage />;
});

/** The club plays from its first trophy on. */
const NewClub = () => (
  <ScrollView contentContainerStyle={styles.rules}>
    <FittingText role="heading" numberOfLines={2} style={styles.title}>
      {loc('guilds_leaderboard_title')}
    </FittingText>
    <LeagueRules />
  </ScrollView>
);

/**
 * Tracks the press on the failure page and leads the player to the list of games instead.
 */
function showGames(): void {
  GuildsLeaderboardTaxonomy.trackLeaderboardFailScreenClicked();
  void DependencyContainer.get(ServiceTypes.Navigation).navigate({ routeName: NavigationRouteName.GameList });
}

/** Goes as soon as the board has come. */
const GuildsUnavailableLeaderboard = () => {
  // Tied to the mount, so that redraws of the page do not count as further views.
  useMountEffect(GuildsLeaderboardTaxonomy.trackLeaderboardFailScreenViewed);
  return (
    <OttoPage
      picture={Images.image_otto_dealing}
      word={loc('guilds_leaderboard_failsafe_title')}
      text={loc('guilds_leaderboard_failsafe_subtitle')}
      button={{ text: loc('guilds_leaderboard_failsafe_cta'), onPress: showGames }}
    />
  );
};

/**
 * `flex: 1` gives the page the full height, from which the list takes what header and widget
 * leave.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  rules: { alignItems: 'center', gap: 18, paddingTop: 24, paddingHorizontal: 12, paddingBottom: 48 },
  title: {
    fontFamily: FontNames.museo700,
    fontSize: 24,
    lineHeight: 29,
    color: NeutralColors.quillInk,
    textAlign: 'center',
  },
});
