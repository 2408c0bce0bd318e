/*
 * Draws the buttons at the foot of a player card and ties them to the dialog that holds the card.
 * Each press dismisses that dialog; starting a game also waits until it has gone, while opening
 * the profile does not. On the player's own card the main button merely closes the dialog. The
 * link to the full profile is drawn only where the logged-in routes contain that screen.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import type { UserModel } from '@/features/players';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { routes } from '@/shell/navigation/routes';
import { StandardPrimaryButton } from '@/ui/buttons/StandardPrimaryButton';
import { StandardTertiaryButton } from '@/ui/buttons/StandardTertiaryButton';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import '../texts/discoverTexts';
import { startGameFromCard } from '../startGameFromCard';

interface ProfileCardButtonsProps {
  readonly user: UserModel;
  readonly isMOTD: boolean;
  readonly style?: StyleProp<ViewStyle>;
}

/**
 * Both main buttons share this width, so the card looks alike whichever of them is drawn.
 */
const kWidth = 277;

/** Leads from a card to a game, or to the player's profile. */
export const ProfileCardButtons = observer(function ProfileCardButtons({
  user,
  isMOTD,
  style,
}: ProfileCardButtonsProps) {
  const navigationService = DependencyContainer.get(ServiceTypes.Navigation);
  // May be missing. The optional calls then dismiss nothing, and the game or the profile still
  // opens.
  const dialogController = useDialogController();
  const startGame = async () => {
    // No dialog may be up any more when the game begins.
    await dialogController?.dismiss();
    await startGameFromCard(user, isMOTD);
  };
  // Neither promise is awaited, so the navigation begins while the dialog may still be closing.
  const openProfile = () => {
    void dialogController?.dismiss();
    void navigationService.navigate({ routeName: NavigationRouteName.PlayerProfile, params: { userId: user.id } });
  };
  return (
    <View style={[styles.buttons, style]}>
      {user.isCurrentUser ? (
        <StandardPrimaryButton buttonSize="large" fixedWidth={kWidth} onPress={() => void dialogController?.dismiss()}>
          {loc('lrm2_profile_card_view_done_button')}
        </StandardPrimaryButton>
      ) : (
        <StandardPrimaryButton buttonSize="large" fixedWidth={kWidth} onPress={startGame}>
          <Image source={Images.icon_profile_start_game_off} style={styles.icon} />{' '}
          {loc('profile_remote_challenge_dialog_yes')}
        </StandardPrimaryButton>
      )}
      {NavigationRouteName.PlayerProfile in routes.below(NavigationRouteName.LoggedIn) && (
        <StandardTertiaryButton onPress={openProfile}>
          {loc('lrm2_profile_card_view_full_profile')}
        </StandardTertiaryButton>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  buttons: { alignItems: 'center', gap: 10, paddingTop: 6, paddingBottom: 16 },
  icon: { width: 20, height: 20, verticalAlign: 'middle' },
});
