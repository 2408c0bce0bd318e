/*
 * Provides two lists of friends, both drawn by FriendSections. One passes on the sections of the
 * Social store as they are. The other puts those of the AllFriends store in order first, and may
 * end with an invitation.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { useComputed } from '@/ui/hooks/useComputed';
import { spacing } from '@/ui/theme/tokens';
import { FriendConstants } from '../models/FriendConstants';
import { CompactInviteReferralCell } from './CompactInviteReferralCell';
import { FriendSections } from './FriendSections';
import { inAlphabet } from './inAlphabet';

/** Who is new, online or active, with ways to find others. */
export const FriendList = observer(function FriendList() {
  const { sections } = DependencyContainer.get(ScreenStoreTypes.Social);
  return <FriendSections sections={sections} fromScreen={Taxonomy.social} />;
});

/** All friends from A to Z. Players without friends can invite somebody. */
export const AllFriendsList = observer(function AllFriendsList() {
  const sections = useComputed(DependencyContainer.get(ScreenStoreTypes.AllFriends), store =>
    inAlphabet(store.sections),
  );
  const { inviteFriendEnabled } = DependencyContainer.get(ScreenStoreTypes.Social);
  // every() is also true for an empty array, so the invitation shows both without sections and
  // with sections that are all empty. A single entry in a section of whatever type hides it.
  const invitation = inviteFriendEnabled && sections.every(({ data }) => data.length === 0) && (
    <View style={styles.invitation}>
      <CompactInviteReferralCell />
    </View>
  );
  // A false condition becomes undefined here, so the footer is either an element or absent.
  return <FriendSections sections={sections} fromScreen={Taxonomy.friends} footer={invitation || undefined} />;
});

const styles = StyleSheet.create({
  invitation: { marginTop: FriendConstants.sectionMargin, marginHorizontal: spacing.listSide },
});
