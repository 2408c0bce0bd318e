/*
 * Puts the club screen together: the header and the tabs on top, and below them the page of the
 * tab selected in the guild screen store. The tabs write that selection and this screen reads it,
 * as does the event that switches to the leaderboard. Some effects are bound to focus and so run
 * again at each visit, while the presence subscription follows the member list and the connection.
 * A second event hands out the header's view, so that a tooltip can point at it.
 */
import { useFocusEffect } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useRef } from 'react';
import { type HostInstance, StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { useEventListener } from '@/ui/hooks/useEventListener';
import { ScreenWithLoadingSpinner } from '@/ui/loading/ScreenWithLoadingSpinner';
import { ClubNeutralColors } from '@/ui/theme/tokens';
import type { ViewRequest } from '@/ui/tour/ViewRequest';
import { ClubHead } from '../controls/ClubHead';
import { useMembers } from '../members/useMembers';
import type { GuildModel } from '../models/GuildModel';
import { GuildsMainTab } from '../models/GuildsMainTab';
import { countClubView } from '../taxonomy/countClubView';
import { GuildsChatControl } from './GuildsChatControl';
import { GuildsMainHeader } from './GuildsMainHeader';
import { HubTabs } from './HubTabs';
import { otherTabs } from './otherTabs';

/** The player's club: its chat, and what else there is for members. */
const GuildsMainScreen = observer(function GuildsMainScreen({ guild }: { guild: GuildModel }) {
  // The loading state depends on the conversation store alone and applies whichever tab is
  // selected.
  const { initialized } = DependencyContainer.get(DomainStoreTypes.Conversation);
  const store = DependencyContainer.get(ScreenStoreTypes.Guilds);
  // The view holding this ref is not collapsable, so a native view exists for the tooltip to be
  // placed by.
  const head = useRef<HostInstance>(null);
  useMembers(guild);
  usePresenceOf(guild);
  // The screen stays when the player goes.
  useFocusEffect(useCallback(() => countClubView(guild), [guild]));
  // The function is passed on as it is: it has to work without its object, keep its identity
  // between renders, and return nothing or a clean-up function.
  useFocusEffect(DependencyContainer.get(DomainStoreTypes.User).playerFriends.watchPresence);
  useEventListener(AppEvents.ShowGuildsLeaderboardTab, () => store.selectTab(GuildsMainTab.Leaderboard));
  useEventListener(AppEvents.ShowGuildMoreInfoTooltip, ({ refCallback }: ViewRequest) => refCallback(head.current));
  // otherTabs has no page for the chat, so Page is undefined there and the chat is drawn as the
  // fallback.
  const Page = otherTabs().get(store.selectedTab)?.Page;
  return (
    <>
      <ClubHead>
        <View style={styles.head}>
          <View ref={head} collapsable={false}>
            <GuildsMainHeader guild={guild} />
          </View>
          <HubTabs />
        </View>
      </ClubHead>
      <ScreenWithLoadingSpinner
        name="GuildsMainScreen"
        isLoading={!initialized}
        includeOfflineGamelist
        style={styles.ground}
      >
        {Page ? <Page /> : <GuildsChatControl guild={guild} />}
      </ScreenWithLoadingSpinner>
    </>
  );
});

export default GuildsMainScreen;

/** Follows which members come and go. */
function usePresenceOf(guild: GuildModel): void {
  const whirraService = DependencyContainer.get(ServiceTypes.Whirra);
  const { isOnline } = DependencyContainer.get(DomainStoreTypes.Connectivity);
  // The joined ids serve as the effect's dependency, so a change within the same array is noticed
  // too: 12 and 34 give "12,34", and a third member gives another string. An empty list gives an
  // empty string, for which nothing is sent.
  const ids = guild.memberUserPlids.join();
  useEffect(() => {
    // isOnline is a dependency as well, so the whole list is sent again once the connection is
    // back.
    if (isOnline && ids !== '') void whirraService.addFriends(guild.memberUserPlids);
  }, [guild, ids, isOnline, whirraService]);
}

const styles = StyleSheet.create({
  /** On a tablet it stays as wide as lists are. */
  head: { alignSelf: 'center', width: '100%', maxWidth: 560 },
  ground: { backgroundColor: ClubNeutralColors.bg },
});

/**
 * Adds the tooltip event's payload type to the shared interface. It exists for the type checker
 * and does nothing at run time.
 */
declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [AppEvents.ShowGuildMoreInfoTooltip]: [request: ViewRequest];
  }
}
