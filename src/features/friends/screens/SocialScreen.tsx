/*
 * Shows the player's friends, either as a tab or pushed onto another screen, with the same content
 * in both cases. The tab offers an invite button on the left of the header, the pushed screen the
 * way back. Gaining focus fetches the friends again, and losing it marks their badges as seen. The
 * entry from the route is shared with the lists below through a context.
 */
import { useFocusEffect, useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useMemo } from 'react';
import { isAndroid } from '@/core/build/isAndroid';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { SocialTaxonomy } from '@/features/discover';
import { belowBanner } from '@/shell/headers/BelowBanner';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { setSoftInputMode, SoftInputModes } from '@/ui/animation/SoftInputModes';
import '../texts/friendsTexts';
import { FriendList } from '../lists/friendLists';
import { SocialEntry, SocialScreenContext } from '../models/SocialEntry';
import { InviteFriendsEntryPoint } from '../share/InviteFriendsEntryPoint';
import { HeaderCapsule } from './FriendsHeader';
import { FriendsScreen } from './FriendsScreen';

/** The player's friends. */
const SocialScreen = observer(function SocialScreen({ isTab }: { isTab: boolean }) {
  const socialStore = DependencyContainer.get(ScreenStoreTypes.Social);
  // The route may come without params, as a tab can, and the entry then falls back to Other. The
  // cast checks nothing at run time.
  const { entry = SocialEntry.Other } = (useRoute().params ?? {}) as { entry?: SocialEntry };
  // The empty dependencies keep the callback the same between renders. With a new one each time,
  // the focus effect would run again on every render, fetching anew and marking badges as seen too
  // early.
  useFocusEffect(useCallback(() => arrive(), []));
  // The context value is remembered, so its readers do not render again unless the entry changes.
  // On the tab headerLeft is false when inviting is disabled, which leaves the side empty;
  // undefined on the pushed screen brings the arrow.
  return (
    <SocialScreenContext value={useMemo(() => ({ entry }), [entry])}>
      <FriendsScreen
        name="SocialScreen"
        title={loc('create_friends')}
        store={socialStore}
        fromScreen={Taxonomy.social}
        headerLeft={isTab ? socialStore.inviteFriendEnabled && <InviteButton /> : undefined}
        headerRight={<HeaderCapsule title={loc('lrm3_social_all_friends_button')} onPress={showAllFriends} />}
      >
        <FriendList />
      </FriendsScreen>
    </SocialScreenContext>
  );
});

/** Answers what to do when the player leaves. A dialog over the screen does not count as leaving. */
function arrive(): () => void {
  if (isAndroid()) setSoftInputMode(SoftInputModes.AdjustPan);
  // Not awaited, so the screen can show what it has in the meantime.
  void DependencyContainer.get(ScreenStoreTypes.Social).fetchFriends();
  SocialTaxonomy.trackInviteButtonViewed();
  // Badges stay visible for the whole visit, since they are marked when the focus goes. The user
  // store is looked up at that moment, not on arrival.
  return () => DependencyContainer.get(DomainStoreTypes.User).playerFriends.markFriendBadgesSeen();
}

function showAllFriends(): void {
  void DependencyContainer.get(ServiceTypes.Navigation).navigate({ routeName: NavigationRouteName.AllFriends });
  // Reports how many friends there are at the time of the press, without waiting for the
  // navigation.
  SocialTaxonomy.trackAllFriendsClicked(DependencyContainer.get(DomainStoreTypes.User).friends.length);
}

const InviteButton = observer(() => {
  const socialStore = DependencyContainer.get(ScreenStoreTypes.Social);
  const invite = () => {
    // Tracked before the share flow starts, so the click counts even if the player gives up later.
    SocialTaxonomy.trackInviteButtonClicked();
    void socialStore.showInviteFriendsShareFlow(InviteFriendsEntryPoint.SocialScreen);
  };
  return <HeaderCapsule title={loc('lrm3_social_invite_button_header')} onPress={invite} />;
});

export const SocialTab = () => <SocialScreen isTab />;
export const PushedSocialScreen = belowBanner(() => <SocialScreen isTab={false} />);
