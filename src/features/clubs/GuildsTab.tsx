import { observer } from 'mobx-react-lite';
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
import { OwnGuild } from './preview/OwnGuild';

/** The clubs' place among home's tabs: the player's own club, or those that they could join. */
export default observer(function GuildsTab() {
  const { currentGuild } = useDependency(DomainStoreTypes.Guilds);
  return (
    <View style={styles.screen}>
      <StatusBar barStyle="light-content" />
      <LinkedTab onLink={followLink} />
      {currentGuild ? (
        <OwnGuild guild={currentGuild} />
      ) : (
        <>
          <GuildsPreJoinHeader />
          <GuildsDiscover />
        </>
      )}
    </View>
  );
});

/** Those who have a club stay in it. */
function followLink(tab: string): void {
  const isToJoin = tab === DeepLinkGuildsTab.Join && !DependencyContainer.get(DomainStoreTypes.Guilds).hasCurrentGuild;
  if (isToJoin) void DependencyContainer.get(ScreenStoreTypes.Guilds).handleGuildsRouteDeepLinkRedirection(true);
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
