/*
 * Lists the rewards of the leagues in the order in which the store gives them, and scrolls once to
 * the club's current league. That league's wrapper alone reports its layout, which supplies the
 * position to scroll to. While the configuration is missing the screen can show that it is
 * loading, and without leagues it is given an error page whose retry fetches the configuration
 * again.
 */
import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { type LayoutChangeEvent, type ScrollViewInstance, View } from 'react-native';
import { isSecureAddress } from '@/core/build/isSecureAddress';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { ClubListScreen } from '@/features/clubs/later';
import { belowBanner } from '@/shell/headers/BelowBanner';
import { PageError } from '@/ui/errors/PageError';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { GuildsLeaderboardTaxonomy } from '../taxonomy/GuildsLeaderboardTaxonomy';
import '../texts/leagueTexts';
import { GuildsLeagueTierRewardsList } from './GuildsLeagueTierRewardsList';

/** Points of the league above that stay in sight. */
const kAbove = 40;

/** What there is to win in all leagues, the highest first. It opens at the club's own. */
export default belowBanner(
  observer(function GuildLeagueRewards() {
    const store = DependencyContainer.get(DomainStoreTypes.GuildsLeaderboard);
    const { currentLeague, guildLeaderboardConfigModel, guildLeaderboardGlobalConfigUrl, leagues } = store;
    const list = useRef<ScrollViewInstance>(null);
    // A ref, since changing it must not cause another render.
    const hasOpened = useRef(false);
    useMountEffect(GuildsLeaderboardTaxonomy.trackLeagueScreenViewed);
    // A layout event can come again, for example when content above changes its height. Only the
    // first one scrolls, so the player is not pulled back while reading. A league at y 500 opens
    // at 460; one at y 20 would give -20 and is held at 0.
    const openAt = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
      if (!hasOpened.current) list.current?.scrollTo({ y: Math.max(0, layout.y - kAbove), animated: false });
      hasOpened.current = true;
    };
    // Loading needs both a missing configuration and an address that passes isSecureAddress, so a
    // rejected address does not leave the screen loading for good.
    return (
      <ClubListScreen
        name="GuildLeagueRewards"
        title={loc('guilds_league_rewards_screen_title')}
        isLoading={!guildLeaderboardConfigModel && isSecureAddress(guildLeaderboardGlobalConfigUrl)}
        instead={leagues.length === 0 && <PageError onRetry={() => void store.fetchGuildLeaderboardConfig()} />}
        list={list}
      >
        {leagues.map(league => (
          <View key={league} onLayout={league === currentLeague ? openAt : undefined}>
            <GuildsLeagueTierRewardsList league={league} />
          </View>
        ))}
      </ClubListScreen>
    );
  }),
);
