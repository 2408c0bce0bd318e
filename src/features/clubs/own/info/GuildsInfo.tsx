import { useFocusEffect } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import { belowBanner } from '@/shell/headers/BelowBanner';
import { FocusedBackLayer } from '@/shell/navigation/FocusedBackLayer';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { HeaderLeftButton } from '@/ui/controls/HeaderLeftButton';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { ScreenWithLoadingSpinner } from '@/ui/loading/ScreenWithLoadingSpinner';
import { ClubNeutralColors, NeutralColors } from '@/ui/theme/tokens';
import { withTooltip } from '@/ui/tooltip/withTooltip';
import { kClubButtonRoom } from '../../controls/ClubButton';
import { ClubTab, ClubTabs } from '../../controls/ClubTabs';
import { GuildsDiscover } from '../../discover/GuildsDiscover';
import { GuildGear } from '../../members/GuildSettingsContextMenu';
import { GuildsMemberList } from '../../members/GuildsMemberList';
import { useMembers } from '../../members/useMembers';
import type { GuildModel } from '../../models/GuildModel';
import { InviteStatus } from '../../models/guildNames';
import { GuildsInfoHeader, useFold } from '../../preview/GuildsInfoHeader';
import { countClubView } from '../../taxonomy/countClubView';
import { GuildsTaxonomy } from '../../taxonomy/GuildsTaxonomy';
import '../texts/ownTexts';
import { useOwnGuild } from '../useOwnGuild';
import { GuildsJoinRequests } from './GuildsJoinRequests';
import { InfoTour, kEditTooltipPatience } from './InfoTour';
import { InviteButton } from './InviteButton';

const GuildsInfoTab = { Discover: 'Discover', JoinRequests: 'JoinRequests', MyGuild: 'MyGuild' } as const;
type GuildsInfoTab = (typeof GuildsInfoTab)[keyof typeof GuildsInfoTab];
const { Discover, JoinRequests, MyGuild } = GuildsInfoTab;

/** The page of the player's own club. */
const GuildsInfo = observer(function GuildsInfo() {
  const guild = useOwnGuild();
  return <View style={styles.screen}>{guild && <OwnGuild guild={guild} />}</View>;
});

export default belowBanner(GuildsInfo);

const OwnGuild = observer(function OwnGuild({ guild }: { guild: GuildModel }) {
  const [selected, setSelected] = useState<GuildsInfoTab>(MyGuild);
  // Nobody has to ask an open club.
  const hasRequests = guild.inviteStatus === InviteStatus.Closed;
  const tab = selected === JoinRequests && !hasRequests ? MyGuild : selected;
  const { invites } = DependencyContainer.get(DomainStoreTypes.Guilds);
  const { counts } = DependencyContainer.get(ScreenStoreTypes.Guilds);
  const { fold, onScroll } = useFold(tab);
  const scrolling = { onScroll, scrollEventThrottle: 15 };
  useTour(tab);
  useMountEffect(() => countClubView(guild));
  const button = (key: GuildsInfoTab, title: string, badgeCount = 0) => (
    <ClubTab title={loc(title)} isSelected={tab === key} badgeCount={badgeCount} onPress={() => setSelected(key)} />
  );
  return (
    <>
      <GuildsInfoHeader
        guild={guild}
        // The search needs the room.
        fold={{ ...fold, isFolded: fold.isFolded || tab === Discover }}
        isOpenBelow={tab === Discover}
        left={
          <FocusedBackLayer>
            <HeaderLeftButton color={NeutralColors.white} />
          </FocusedBackLayer>
        }
        right={<Tools guild={guild} />}
      >
        <ClubTabs>
          {button(MyGuild, 'guilds_profile_my_guild_tab_title')}
          {hasRequests && button(JoinRequests, 'guilds_profile_requests_tab_title', counts.unreadRequestBadgeValue)}
          {button(Discover, 'guilds_profile_discover_tab_title')}
        </ClubTabs>
      </GuildsInfoHeader>
      {tab === Discover ? (
        <GuildsDiscover {...scrolling} />
      ) : tab === JoinRequests ? (
        <GuildsJoinRequests {...scrolling} />
      ) : (
        <Members guild={guild} hasInviteButton={invites.isInvitesEnabled} scrolling={scrolling} />
      )}
    </>
  );
});

interface MembersProps {
  guild: GuildModel;
  hasInviteButton: boolean;
  scrolling: Pick<Parameters<typeof GuildsMemberList>[0], 'onScroll' | 'scrollEventThrottle'>;
}

const Members = observer(function Members({ guild, hasInviteButton, scrolling }: MembersProps) {
  const isLoaded = useMembers(guild) || !DependencyContainer.get(DomainStoreTypes.Connectivity).isOnline;
  const hasMembers = DependencyContainer.get(DomainStoreTypes.Guilds).getGuildMembers(guild).length > 1;
  return (
    <ScreenWithLoadingSpinner
      name="GuildsInfo"
      isLoading={!isLoaded && !hasMembers}
      includeOfflineGamelist
      style={styles.screen}
    >
      <GuildsMemberList
        guild={guild}
        isCurrentGuild
        {...scrolling}
        listFooterComponent={hasInviteButton ? <View style={styles.room} /> : null}
      />
      {hasInviteButton && <InviteButton guild={guild} />}
    </ScreenWithLoadingSpinner>
  );
});

function useTour(tab: GuildsInfoTab): void {
  const [tour] = useState(() => new InfoTour());
  useEffect(() => tour.noteMembers(tab === MyGuild), [tab, tour]);
  useFocusEffect(
    useCallback(() => {
      void tour.begin();
      return () => tour.end();
    }, [tour]),
  );
}

const EditButton = ({ onPress }: { onPress: (press: unknown) => unknown }) => (
  <BetterTouchableOpacity
    accessibilityRole="button"
    accessibilityLabel={loc('guilds_edit_header')}
    onPress={onPress}
    style={styles.tool}
  >
    <Image source={Images.icon_profile_edit} style={styles.sign} />
  </BetterTouchableOpacity>
);

const EditButtonWithTooltip = withTooltip(EditButton);

/** The leader alone changes what the club shows of itself. */
const Tools = observer(function Tools({ guild }: { guild: GuildModel }) {
  const { isCurrentGuildLeader } = DependencyContainer.get(DomainStoreTypes.Guilds);
  const edit = (press: unknown) => {
    // Its tooltip passes presses on without their event.
    if (press === null) GuildsTaxonomy.trackFTUEEditClicked();
    void DependencyContainer.get(ServiceTypes.Navigation).navigate({ routeName: NavigationRouteName.GuildsEdit });
  };
  const noteTooltip = () => {
    DependencyContainer.get(ScreenStoreTypes.Guilds).see('hasSeenEditTooltip');
    GuildsTaxonomy.trackFTUEEditViewed();
  };
  return (
    <>
      {isCurrentGuildLeader && (
        <EditButtonWithTooltip
          event={AppEvents.ShowGuildEditTooltip}
          tooltipText={loc('guilds_edit_tooltip')}
          arrowAlignment="right"
          useStandardTooltip
          useDynamicPositioning
          autoDismiss={kEditTooltipPatience}
          onTooltipShown={noteTooltip}
          onPress={edit}
        />
      )}
      <GuildGear guild={guild} />
    </>
  );
});

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: ClubNeutralColors.bg },
  room: { height: kClubButtonRoom },
  tool: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  sign: { width: 22, height: 22, tintColor: NeutralColors.white },
});
