/*
 * Draws a card with a picture, a sentence and a button that opens the share flow for inviting
 * friends. It keeps no state: the press goes to the social store, together with the entry point
 * that tells where the invitation was begun.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { CapsuleButton } from '@/ui/controls/CapsuleButton';
import { Piece } from '@/ui/controls/Piece';
import { FittingText } from '@/ui/platform/FittingText';
import { backs, FontNames, NeutralColors, radii } from '@/ui/theme/tokens';
import { SocialColors } from '../featureColours';
import '../texts/friendsTexts';
import { InviteFriendsEntryPoint } from '../share/InviteFriendsEntryPoint';

/** Invites a friend whom the search has not found. */
export const CompactInviteReferralCell = observer(function CompactInviteReferralCell() {
  // Only the press uses the store. Its promise is dropped there with `void`, so the card neither
  // waits for the flow nor shows its outcome.
  const socialStore = DependencyContainer.get(ScreenStoreTypes.Social);
  return (
    <Piece
      face={SocialColors.invite}
      back={SocialColors.inviteBack}
      radius={radii.card}
      style={styles.piece}
      faceStyle={styles.face}
    >
      <Image source={Images.image_invite_friends} resizeMode="contain" style={styles.picture} />
      <FittingText numberOfLines={3} minimumFontScale={0.4} style={styles.text}>
        {loc('lrm3_social_invite_text')}
      </FittingText>
      <CapsuleButton
        title={loc('lrm3_social_invite_button')}
        borderRadius={15}
        onPress={() => void socialStore.showInviteFriendsShareFlow(InviteFriendsEntryPoint.ReferralCell)}
        style={styles.button}
        titleStyle={styles.buttonTitle}
      />
    </Piece>
  );
});

/**
 * The face has a fixed height of 80, into which three lines of 20 fit. The text takes the width
 * that the picture of 78 and the button of at most 96 leave over, and may shrink from 16 to 6.4
 * points before it is cut.
 */
const styles = StyleSheet.create({
  piece: { marginBottom: backs.cardToActOn },
  face: { flexDirection: 'row', alignItems: 'center', gap: 10, height: 80, paddingHorizontal: 12 },
  picture: { width: 78, height: 46 },
  text: {
    flex: 1,
    textAlign: 'left',
    fontFamily: FontNames.museo500,
    fontSize: 16,
    lineHeight: 20,
    color: NeutralColors.white,
  },
  button: { position: 'relative', maxWidth: 96, height: 30, paddingHorizontal: 14, borderColor: NeutralColors.white },
  buttonTitle: { fontFamily: FontNames.museo700, color: NeutralColors.white },
});
