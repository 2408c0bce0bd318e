import { useNavigation, useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import type { UserModel } from '@/features/players';
import { getDeepLinkInfo } from '@/shell/links/DeepLinkInfo';
import { BottomSafeAreaSpacerView } from '@/ui/layout/BottomSafeAreaSpacerView';
import { ScreenBackground } from '@/ui/layout/ScreenBackground';
import { LoadingPage } from '@/ui/loading/LoadingPage';
import { spacing } from '@/ui/theme/tokens';
import { CreateGameSection } from '../controls/CreateGameSection';
import { LanguageSection } from '../controls/LanguageSection';
import { NoPlayer } from '../controls/NoPlayer';
import { PlayerProfileSection } from '../controls/PlayerProfileSection';
import { profileStyles } from '../controls/profileStyles';
import { StreakSection } from '../controls/StreakSection';
import { UpdateInfoSection } from '../controls/UpdateInfoSection';
import { chooseOption, PlayerOptionsDialog } from '../dialogs/PlayerOptionsDialog';
import { ProfilePictureDialog } from '../dialogs/ProfilePictureDialog';
import { playerProfileOptions } from '../slots';
import { ProfileTaxonomy } from '../ProfileTaxonomy';
import { HeadToHeadStats } from '../statistics/HeadToHeadStats';
import '../texts/profileTexts';
import { MyProfileScreen } from './MyProfileScreen';
import { usePlayer } from './usePlayer';

/** The profile of another player. A link can also name the signed-in player, and then shows their own. */
export default observer(function PlayerProfileScreen() {
  const route = useRoute();
  const { userId = getDeepLinkInfo(route).userId } = (route.params ?? {}) as { readonly userId?: number };
  const { user, isLoading, hasFailed, tryAgain } = usePlayer(Number(userId));
  return (
    <ScreenBackground>
      {user?.isCurrentUser ? (
        <MyProfileScreen />
      ) : user ? (
        <Profile user={user} />
      ) : isLoading ? (
        <LoadingPage />
      ) : (
        <NoPlayer onTryAgain={hasFailed ? tryAgain : undefined} />
      )}
    </ScreenBackground>
  );
});

const Profile = observer(function Profile({ user }: { user: UserModel }) {
  useOptionsButton(user);
  const dialogUIStore = DependencyContainer.get(ScreenStoreTypes.Dialog);
  const enlarge = () => {
    ProfileTaxonomy.trackOpponentProfilePicPress(String(user.id));
    dialogUIStore.show(() => <ProfilePictureDialog user={user} />);
  };
  return (
    <ScrollView>
      <PlayerProfileSection user={user} onAvatarPress={enlarge} />
      <View style={styles.content}>
        {canPlay(user) && <CreateGameSection name={user.displayName} onCreateGamePress={() => createGame(user)} />}
        {user.isBlockedUser && (
          <Text style={[profileStyles.note, styles.blocked]}>{loc('profile_player_blocked')}</Text>
        )}
        {!user.isBlockedUser && <StreakSection user={user} />}
        {!user.isPracticeModeBot && <HeadToHeadStats user={user} />}
        <LanguageSection user={user} />
        {!user.isBot && <UpdateInfoSection />}
      </View>
      <BottomSafeAreaSpacerView />
    </ScrollView>
  );
});

/** The bots of series and events play only there, and nobody whose account is closed. */
const canPlay = ({ id, isBlockedUser, isBot, isOpenPracticePartnerBot, isPracticePartnerBot }: UserModel) =>
  !isBlockedUser &&
  !DependencyContainer.get(DomainStoreTypes.Game).bannedOpponents?.includes(id) &&
  (!isBot || isPracticePartnerBot || isOpenPracticePartnerBot);

function createGame({ id: opponentId, isBot }: UserModel): void {
  const userGameUIStore = DependencyContainer.get(ScreenStoreTypes.UserGame);
  void (isBot
    ? userGameUIStore.startCreateGameWithPracticePartnerCheckFlow({ opponentId })
    : userGameUIStore.startCreateGameWithConfigDialogFlow({ opponentId }));
}

/** The header has its dots only where there is something behind them: a choice, or the one thing that can be done. */
function useOptionsButton(user: UserModel): void {
  const navigation = useNavigation();
  const offered = playerProfileOptions.all().filter(({ isOffered }) => isOffered(user));
  const [first, ...others] = offered;
  const hasChoice = others.length > 0;
  useEffect(() => {
    const showOptions = () =>
      DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => <PlayerOptionsDialog user={user} />);
    const chooseFirst = () => chooseOption(first!, user);
    const optionsClicked = first && (hasChoice ? showOptions : chooseFirst);
    navigation.setParams({ optionsClicked } as object);
  }, [first, hasChoice, navigation, user]);
}

const styles = StyleSheet.create({
  /** The button lies over the lower edge of what is above. */
  content: { marginTop: -24, paddingHorizontal: spacing.listSide, paddingBottom: 24 },
  blocked: { marginTop: 40, textAlign: 'center' },
});
