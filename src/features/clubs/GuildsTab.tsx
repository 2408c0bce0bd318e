/*
 * Decides what the clubs' tab shows from three facts: a current club, the certainty that there is
 * none, and a player who is logged in. A club leads to its hub, certainty to the choice between
 * finding and founding, and anything else to a spinner or an error until the server has answered.
 * Tabs can be named from outside in two ways, by a link or by the route's initialTab. The route's
 * param is read both here and in WithoutGuild, and each takes only the names it knows.
 */
import { useNavigation, useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useEffect, useEffectEvent, useState } from 'react';
import { Keyboard, StatusBar, StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { LinkedTab } from '@/shell/links/LinkedTab';
import { DeepLinkGuildsTab } from '@/shell/links/vocabulary/deepLinkTabs';
import { PageError } from '@/ui/errors/PageError';
import { ScreenWithLoadingSpinner } from '@/ui/loading/ScreenWithLoadingSpinner';
import { FittingText } from '@/ui/platform/FittingText';
import { whenTold } from '@/ui/popups/whenTold';
import { ClubNeutralColors, FontNames, NeutralColors } from '@/ui/theme/tokens';
import { ClubHead } from './controls/ClubHead';
import { ClubTab, ClubTabs } from './controls/ClubTabs';
import { GuildsDiscover } from './discover/GuildsDiscover';
import { GuildsMainTab, GuildsPreJoinTabs } from './models/GuildsMainTab';
import { GuildsCreateNew, GuildsHub } from './slots';

/** The clubs' place among home's tabs: the player's own club, or those that they could join. */
export default observer(function GuildsTab() {
  const { currentGuild, hasNoGuild } = DependencyContainer.get(DomainStoreTypes.Guilds);
  const { loggedInUser } = DependencyContainer.get(DomainStoreTypes.User);
  // Runs whether or not there is a club, so a tab of the club can be selected in the store before
  // the hub is shown.
  useInitialTab(isOfClub, tab => DependencyContainer.get(ScreenStoreTypes.Guilds).selectTab(tab));
  return (
    <View style={styles.screen}>
      <StatusBar barStyle="light-content" />
      <LinkedTab onLink={followLink} />
      {currentGuild ? (
        <GuildsHub guild={currentGuild} />
      ) : (
        // At a sign-out the club goes, too, and nobody is left to find another one for.
        loggedInUser && (hasNoGuild ? <WithoutGuild /> : <UntilGuildIsKnown />)
      )}
    </View>
  );
});

/**
 * Names come from links and route params as plain values. This check is what lets them count as a
 * tab.
 */
const isOfClub = (tab: unknown): tab is GuildsMainTab => Object.values(GuildsMainTab).some(known => known === tab);

function followLink(tab: string): void {
  const store = DependencyContainer.get(ScreenStoreTypes.Guilds);
  // Join is not a tab of the club, so the store deals with it. Other names are ignored.
  if (isOfClub(tab)) store.selectTab(tab);
  else if (tab === DeepLinkGuildsTab.Join) void store.handleGuildsRouteDeepLinkRedirection(true);
}

const isForAll = (tab: unknown): tab is GuildsPreJoinTabs =>
  Object.values(GuildsPreJoinTabs).some(known => known === tab);

/** The screen stays when the player goes: each visit may name a tab anew. */
function useInitialTab<Tab>(isKnown: (tab: unknown) => tab is Tab, select: (tab: Tab) => void): void {
  const navigation = useNavigation();
  const { initialTab } = (useRoute().params ?? {}) as { initialTab?: unknown };
  // An effect event sees the select and isKnown of the latest render. As dependencies they would
  // start the effect again and again, since callers pass new functions each time.
  const follow = useEffectEvent(() => {
    // An unknown name stays in the params. One that is meant for players without a club thus waits
    // here until WithoutGuild is mounted and takes it.
    if (!isKnown(initialTab)) return;
    select(initialTab);
    // Without clearing it, a second visit that names the same tab would change nothing and the
    // effect would not run. The clearing itself starts the effect once more, which then ends at
    // the check above.
    navigation.setParams({ initialTab: undefined } as object);
  });
  useEffect(() => follow(), [initialTab, navigation]);
}

const Title = () => (
  <FittingText role="heading" numberOfLines={1} style={styles.title}>
    {loc('guilds_header_title')}
  </FittingText>
);

/** On a new phone only the server knows whether the player has a club. */
const UntilGuildIsKnown = observer(function UntilGuildIsKnown() {
  // While the answer is awaited the spinner shows. Once it is overdue the error offers another
  // try, and the screen changes by itself when the store learns about the club.
  const { told } = DependencyContainer.get(DomainStoreTypes.Guilds).membership;
  return (
    <>
      <ClubHead>
        <Title />
      </ClubHead>
      <ScreenWithLoadingSpinner name="GuildsTab" isLoading={told.isAwaited} style={styles.screen}>
        {told.isOverdue && <PageError onRetry={() => whenTold(told)} />}
      </ScreenWithLoadingSpinner>
    </>
  );
});

/** Players without a club find one, or found their own. What they have written there stays while they look around. */
const WithoutGuild = observer(function WithoutGuild() {
  const [isFounding, setFounding] = useState(false);
  // Says that the founding tab has been opened, not that a club exists. It never goes back to
  // false: after opening the form and returning, isFounding is false and this is true, so the form
  // stays mounted but hidden. The list of clubs, by contrast, is unmounted each time.
  const [hasFounded, setFounded] = useState(false);
  const choose = (isNow: boolean) => {
    // Leaving the form only hides it, so its fields are not unmounted and the keyboard has to be
    // put away here.
    Keyboard.dismiss();
    setFounding(isNow);
    if (isNow) setFounded(true);
  };
  // Any known name other than Create leads to the search.
  useInitialTab(isForAll, tab => choose(tab === GuildsPreJoinTabs.Create));
  return (
    <>
      <ClubHead isOpenBelow={!isFounding}>
        <Title />
        <ClubTabs>
          <ClubTab title={loc('guilds_find_club_tab')} isSelected={!isFounding} onPress={() => choose(false)} />
          <ClubTab title={loc('guilds_found_club_tab')} isSelected={isFounding} onPress={() => choose(true)} />
        </ClubTabs>
      </ClubHead>
      {!isFounding && <GuildsDiscover />}
      {hasFounded && (
        <View style={isFounding ? styles.page : styles.hidden}>
          <GuildsCreateNew />
        </View>
      )}
    </>
  );
});

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: ClubNeutralColors.bg },
  page: { flex: 1 },
  hidden: { display: 'none' },
  title: {
    height: 48,
    fontFamily: FontNames.museo700,
    fontSize: 22,
    lineHeight: 48,
    color: NeutralColors.white,
    textAlign: 'center',
  },
});
