/*
 * Draws a row that offers to connect to Facebook and starts the connection when its button is
 * pressed. The store does the connecting; the row itself only turns a failure into an error
 * dialog, and only for the player who pressed.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loc } from '@/core/text/loc';
import { StandardPrimaryButton } from '@/ui/buttons/StandardPrimaryButton';
import { showErrorDialog } from '@/ui/dialog/error/showErrorDialog';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, MainColors, NeutralColors, radii, spacing } from '@/ui/theme/tokens';
import '../texts/friendsTexts';
import { FriendConstants } from '../models/FriendConstants';

/** Connects to the social network where nothing is offered for it. */
export const FacebookConnectCell = observer(function FacebookConnectCell() {
  const facebookUIStore = DependencyContainer.get(ScreenStoreTypes.Facebook);
  const connect = async () => {
    // Remembers who is playing before the wait. Connecting can take long, and the check in `catch`
    // needs the player from before it.
    const isSamePlayer = samePlayer();
    try {
      await facebookUIStore.connectToFacebook('FBLoginSourceFriendsList');
    } catch (error) {
      // If another player has come meanwhile, the error is dropped without a dialog, since it is
      // not theirs.
      if (isSamePlayer()) void showErrorDialog({ errorObject: error, loggingTag: 'FacebookConnectCell' });
    }
  };
  return (
    <View style={styles.row}>
      <Image source={Images.icon_referral_facebook} style={styles.icon} />
      <FittingText numberOfLines={2} minimumFontScale={0.7} style={styles.text}>
        {loc('incentivized_fb_connect_banner_description_friends')}
      </FittingText>
      <StandardPrimaryButton buttonSize="small" disableUpperCasing onPress={connect}>
        {loc('new_react_dialog_fb_connect_btn_text')}
      </StandardPrimaryButton>
    </View>
  );
});

/**
 * The height comes from the shared constant because the list of sections reckons with the same one
 * when it works out where its rows lie. Only the lower corners are round, as a section header
 * stands above.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    height: FriendConstants.facebookConnectSectionHeight,
    marginHorizontal: spacing.listSide,
    paddingHorizontal: 14,
    borderTopWidth: 1,
    borderTopColor: MainColors.cellDivider,
    borderBottomLeftRadius: radii.card,
    borderBottomRightRadius: radii.card,
    backgroundColor: MainColors.cardBackground,
  },
  icon: { width: 42, height: 45 },
  text: {
    flex: 1,
    textAlign: 'left',
    fontFamily: FontNames.museo300,
    fontSize: 15,
    lineHeight: 19,
    color: NeutralColors.quillInk,
  },
});
