import { useNavigation, useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { LinkedTab } from '@/shell/links/LinkedTab';
import { DeepLinkGuildsTab } from '@/shell/links/vocabulary/deepLinkTabs';
import { useDependency } from '@/ui/hooks/useDependency';
import { FittingText } from '@/ui/platform/FittingText';
import { ClubNeutralColors, FontNames, NeutralColors } from '@/ui/theme/tokens';
import { ClubHead } from './controls/ClubHead';
import { GuildsDiscover } from './discover/GuildsDiscover';
import { GuildsMainTab } from './models/GuildsMainTab';
import { GuildsHub } from './slots';

/** The clubs' place among home's tabs: the player's own club, or those that they could join. */
export default observer(function GuildsTab() {
  const { currentGuild } = useDependency(DomainStoreTypes.Guilds);
  useInitialTab();
  return (
    <View style={styles.screen}>
      <StatusBar barStyle="light-content" />
      <LinkedTab onLink={followLink} />
      {currentGuild ? (
        <GuildsHub guild={currentGuild} />
      ) : (
        <>
          <GuildsPreJoinHeader />
          <GuildsDiscover />
        </>
      )}
    </View>
  );
});

const isOfClub = (tab: unknown): tab is GuildsMainTab => Object.values(GuildsMainTab).some(known => known === tab);

/** Those who have a club stay in it. */
function followLink(tab: string): void {
  const store = DependencyContainer.get(ScreenStoreTypes.Guilds);
  const { hasCurrentGuild } = DependencyContainer.get(DomainStoreTypes.Guilds);
  if (isOfClub(tab)) store.selectTab(tab);
  else if (tab === DeepLinkGuildsTab.Join && !hasCurrentGuild) void store.handleGuildsRouteDeepLinkRedirection(true);
}

/** The screen stays when the player goes: each visit may name a tab anew. */
function useInitialTab(): void {
  const navigation = useNavigation();
  const { initialTab } = (useRoute().params ?? {}) as { initialTab?: unknown };
  useEffect(() => {
    if (!isOfClub(initialTab)) return;
    DependencyContainer.get(ScreenStoreTypes.Guilds).selectTab(initialTab);
    navigation.setParams({ initialTab: undefined } as never);
  }, [initialTab, navigation]);
}

const GuildsPreJoinHeader = observer(() => (
  <ClubHead isOpenBelow style={styles.head}>
    <FittingText role="heading" numberOfLines={1} style={styles.title}>
      {loc('guilds_header_title')}
    </FittingText>
  </ClubHead>
));

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: ClubNeutralColors.bg },
  head: { height: 48, justifyContent: 'center' },
  title: {
    fontFamily: FontNames.museo700,
    fontSize: 22,
    lineHeight: 28,
    color: NeutralColors.white,
    textAlign: 'center',
  },
});
