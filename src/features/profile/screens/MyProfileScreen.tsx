import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { nativeModule } from '@/core/native/nativeModule';
import type { RNProfileBridge, UserModel } from '@/features/players';
import { AfterTransition } from '@/shell/navigation/AfterTransition';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { BottomSafeAreaSpacerView } from '@/ui/layout/BottomSafeAreaSpacerView';
import { LoadingPage } from '@/ui/loading/LoadingPage';
import { spacing } from '@/ui/theme/tokens';
import { ProfileSection } from '../controls/ProfileSection';
import { TopStreaksSection } from '../controls/TopStreaksSection';
import { UpdateInfoSection } from '../controls/UpdateInfoSection';
import { ownPicturePress } from '../ownPicturePress';
import { ownProfileCards, type OwnProfileCard } from '../slots';
import { ProfileTaxonomy } from '../ProfileTaxonomy';
import { BasicStats } from '../statistics/BasicStats';
import { CompetitiveStats } from '../statistics/CompetitiveStats';

const kPlaces: readonly OwnProfileCard['place'][] = ['Club', 'Achievements'];

/** The player's own profile. */
export const MyProfileScreen = observer(function MyProfileScreen() {
  const { loggedInUser } = DependencyContainer.get(DomainStoreTypes.User);
  if (!loggedInUser) return null;
  const cards = kPlaces.flatMap(place => ownProfileCards.all().filter(card => card.place === place));
  const openSettings = () => {
    ProfileTaxonomy.trackSettingsButtonClicks();
    open(NavigationRouteName.Settings)();
  };
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <ProfileSection
        user={loggedInUser}
        onAvatarPress={ownPicturePress()}
        onEditPress={open(NavigationRouteName.EditProfile)}
        onHelpPress={openHelp}
        onSettingsPress={openSettings}
      />
      {cards.map(({ place, isShown, Card }) => isShown() && <Card key={place} />)}
      <TopStreaksSection />
      <Figures user={loggedInUser} />
      <BottomSafeAreaSpacerView />
    </ScrollView>
  );
});

const open = (routeName: NavigationRouteName) => () =>
  void DependencyContainer.get(ServiceTypes.Navigation).navigate({ routeName });

/** What the server knows of the player. It is asked at once, and answers while the screen comes in. */
const Figures = observer(function Figures({ user }: { readonly user: UserModel }) {
  const { selectedTimeFrame } = DependencyContainer.get(ScreenStoreTypes.MyProfile);
  const stats = DependencyContainer.get(DomainStoreTypes.Stats).loggedInUserStats;
  const isDataLoaded = useProfileData();
  return (
    <AfterTransition>
      <BasicStats user={user} onLanguagesPress={open(NavigationRouteName.EnabledLanguage)} />
      {stats?.isKnown ? (
        <CompetitiveStats stats={stats} selectedTimeFrame={selectedTimeFrame} />
      ) : (
        !isDataLoaded && <LoadingPage style={styles.loading} />
      )}
      <UpdateInfoSection />
    </AfterTransition>
  );
});

/** Asks for everything anew, also when the network comes back. Answers whether the first attempt has ended. */
function useProfileData(): boolean {
  const { isOnline } = DependencyContainer.get(DomainStoreTypes.Connectivity);
  const loggingService = DependencyContainer.get(ServiceTypes.Logging);
  const myProfileStore = DependencyContainer.get(ScreenStoreTypes.MyProfile);
  const [isDataLoaded, setDataLoaded] = useState(false);
  useEffect(() => {
    myProfileStore
      .fetchCurrentUserStatsAndProfile()
      .catch(error => loggingService.warn('MyProfileScreen fetchCurrentUserStatsAndProfile', error))
      .finally(() => setDataLoaded(true));
  }, [isOnline, loggingService, myProfileStore]);
  return isDataLoaded;
}

function openHelp(): void {
  ProfileTaxonomy.trackHelpButtonClicked();
  nativeModule<RNProfileBridge>('RNProfileBridge')?.openHelpshift?.(false);
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: spacing.listSide, paddingBottom: 24 },
  /** Where the figures will stand. */
  loading: { marginVertical: 40 },
});
