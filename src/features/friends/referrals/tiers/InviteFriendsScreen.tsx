import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { FlatList, Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { loadedWithTexts } from '@/core/text/translations';
import { belowBanner } from '@/shell/headers/BelowBanner';
import { FocusedBackLayer } from '@/shell/navigation/FocusedBackLayer';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { CapsuleButton } from '@/ui/controls/CapsuleButton';
import { HeaderLeftButton } from '@/ui/controls/HeaderLeftButton';
import { InfoButton } from '@/ui/headers/InfoButton';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { BottomSafeAreaSpacerView } from '@/ui/layout/BottomSafeAreaSpacerView';
import { smoothList } from '@/ui/layout/smoothList';
import { ScreenWithLoadingSpinner } from '@/ui/loading/ScreenWithLoadingSpinner';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, MainColors, NeutralColors, radii, spacing } from '@/ui/theme/tokens';
import { SocialSectionHeader } from '../../lists/sectionHeaders';
import { FriendsHeader } from '../../screens/FriendsHeader';
import { TieredReferralsColors } from '../featureColours';
import '../texts/referralTexts';
import { InviteFriendCell } from './InviteFriendCell';
import { TieredReferralsAnimatedContentContainer } from './TieredReferralsAnimatedContentContainer';
import { TieredReferralsCell } from './tierCells';
import { TieredReferralsTaxonomy as taxonomy } from './TieredReferralsTaxonomy';

/** The prizes, and the old friends who might help to win them. */
const InviteFriendsScreen = observer(function InviteFriendsScreen() {
  const { friendsList } = DependencyContainer.get(DomainStoreTypes.TieredReferrals);
  const screenStore = DependencyContainer.get(ScreenStoreTypes.TieredReferrals);
  const [isStill] = useState(screenStore.hasSeenInitialAnimation);
  useMountEffect(() => void screenStore.fetchData());
  return (
    <View style={styles.screen}>
      <InviteFriendsHeader />
      <ScreenWithLoadingSpinner name="InviteFriendsScreen" isLoading={!screenStore.isReady} delay={500}>
        <FlatList
          {...smoothList}
          data={friendsList}
          keyExtractor={({ id }) => String(id)}
          ListHeaderComponent={
            <>
              <TieredReferralsAnimatedContentContainer
                index={0}
                disabled={isStill}
                onCompletion={screenStore.markInitialAnimationSeen}
              >
                <View style={styles.prizes}>
                  <TieredReferralsCell />
                </View>
              </TieredReferralsAnimatedContentContainer>
              {friendsList.length > 0 && <SocialSectionHeader title={loc('tiered_referrals_old_friends')} />}
            </>
          }
          ListEmptyComponent={<FittingText style={styles.nobody}>{loc('tiered_referrals_nobody_missing')}</FittingText>}
          renderItem={({ item, index }) => <InviteFriendCell friend={item} isLast={index === friendsList.length - 1} />}
          contentContainerStyle={styles.list}
        />
      </ScreenWithLoadingSpinner>
      <InviteFriendsFooter />
    </View>
  );
});

function showInfo(): void {
  void DependencyContainer.get(ServiceTypes.Navigation).navigate({ routeName: NavigationRouteName.ReferralInfo });
  taxonomy.trackInfoScreen();
}

export const InviteFriendsHeader = observer(function InviteFriendsHeader() {
  return (
    <FriendsHeader
      title={loc('tiered_referrals_invite_friends')}
      sideWidth={44}
      left={
        <FocusedBackLayer>
          <HeaderLeftButton color={NeutralColors.white} onBackEventHandled={taxonomy.trackInviteScreenBackButton} />
        </FocusedBackLayer>
      }
      right={<InfoButton accessibilityLabel={loc('referrals_info_title')} onPress={showInfo} style={styles.info} />}
    />
  );
});

async function inviteOthers(): Promise<void> {
  taxonomy.trackInviteButton();
  const { TieredReferralsInviteDialog } = await loadedWithTexts(import('./tierDialogs'));
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => <TieredReferralsInviteDialog />);
}

export const InviteFriendsFooter = observer(function InviteFriendsFooter() {
  return (
    <View style={styles.footer}>
      <View style={styles.bar}>
        <CapsuleButton
          title={loc('tiered_referrals_invite_others')}
          borderRadius={24}
          debounceDuration={1000}
          underlayColor={TieredReferralsColors.claimButton}
          onPress={() => void inviteOthers()}
          style={styles.button}
          titleStyle={styles.buttonTitle}
          innerContentWrapper={title => (
            <>
              <Image source={Images.icon_person_tiered_referrals} />
              {title}
            </>
          )}
        />
      </View>
      <BottomSafeAreaSpacerView />
    </View>
  );
});

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: MainColors.screenBackground },
  list: { paddingBottom: 24 },
  prizes: { marginTop: 12, marginHorizontal: spacing.listSide },
  nobody: {
    marginTop: 24,
    marginHorizontal: 40,
    padding: 16,
    borderRadius: radii.card,
    textAlign: 'center',
    fontFamily: FontNames.museo300,
    fontSize: 17,
    lineHeight: 23,
    color: NeutralColors.slate,
  },
  info: { marginRight: 8 },
  footer: { backgroundColor: TieredReferralsColors.footerBackground },
  bar: { alignItems: 'center', justifyContent: 'center', height: 67 },
  button: {
    position: 'relative',
    gap: 9,
    height: 40,
    paddingHorizontal: 26,
    borderWidth: 2,
    borderColor: NeutralColors.white,
  },
  buttonTitle: { fontFamily: FontNames.museo700, fontSize: 18, lineHeight: 23, color: NeutralColors.white },
});

export default belowBanner(InviteFriendsScreen);
