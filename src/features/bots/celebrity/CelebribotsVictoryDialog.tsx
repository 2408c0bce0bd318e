/*
 * Draws the dialog for a won reward and the notice that a frame is late, and offers a function to
 * show each. The reward's product decides the form: a profile frame is previewed on the player's
 * own avatar and can be put on at once, anything else appears as a box with a single button.
 * Pressing the first button hands over to the Celebribots screen store, which may in turn call for
 * the late notice.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import type { CoinProductModel } from '@/features/economy';
import type { UserModel } from '@/features/players';
import { FadeInView } from '@/ui/animation/fadeViews';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import type { DialogUIStore } from '@/ui/dialog/stack/DialogUIStore';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { OverlayLottie } from '@/ui/overlay/OverlayLottie';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import { Avatar } from '@/ui/players/Avatar';
import { firefliesAnimation } from './firefliesAnimation';

interface CelebribotsVictoryDialogProps {
  readonly reward: CoinProductModel;
  /** Nobody may know a bot whose visit is long over. */
  readonly celebribot: UserModel | undefined;
}

/** The player has won often enough against a famous bot, and sees what that has brought. */
export const CelebribotsVictoryDialog = observer(function CelebribotsVictoryDialog({
  reward,
  celebribot,
}: CelebribotsVictoryDialogProps) {
  const { product_identifier: productId } = reward;
  // This one answer picks the subtitle, the picture and the buttons, so they cannot contradict
  // each other.
  const isFrame = DependencyContainer.get(DomainStoreTypes.Economy).isProductCustomProfileFrame(productId);
  // Without a known bot there is no name, and the subtitle is left out instead of showing a gap.
  const name = celebribot?.displayName;
  const subtitle = isFrame ? 'celebribot_screen_subtitle_frame' : 'celebribot_screen_subtitle';
  // Nobody here waits for the result: the store itself waits for the frame and tells the player if
  // it does not come.
  const putOn = () => void DependencyContainer.get(ScreenStoreTypes.Celebribots).putOn(productId);
  return (
    <StandardOverlay
      forceFlow
      bannerText={loc('celebribot_screen_ribbon_title')}
      title={loc('celebribot_screen_title')}
      subtext={name && sprintf(loc(subtitle), name)}
      middleContent={<Prize reward={reward} isFrame={isFrame} />}
      buttonText={loc(isFrame ? 'inventory_equip' : 'celebribot_screen_great')}
      {...(isFrame && { onPress: putOn, secondaryButtonText: loc('lrm3_achievement_not_now') })}
    />
  );
});

/** In milliseconds. */
const kFade = 500;

/**
 * Reads kSize and styles, which are declared further down. That works because they are needed only
 * at rendering, after the module has run.
 */
const Prize = observer(function Prize({ reward, isFrame }: { reward: CoinProductModel; isFrame: boolean }) {
  const { loggedInUser } = DependencyContainer.get(DomainStoreTypes.User);
  const frames = DependencyContainer.get(ScreenStoreTypes.ProfileFrames);
  return (
    <View style={styles.prize}>
      {!isMotionReduced() && (
        <OverlayLottie loop source={firefliesAnimation} delay={kFade} resizeMode="cover" style={styles.fireflies} />
      )}
      <FadeInView isActive animationConfig={{ delay: kFade, duration: kFade }} style={styles.page}>
        {isFrame ? (
          <Avatar
            user={loggedInUser}
            size={kSize}
            customFrameUri={frames.uriForProfileFrameThumbnail(reward)}

            includePresence={false}
          />
        ) : (
          <Image source={Images.mystery_box_bronze_04} resizeMode="contain" style={styles.box} />
        )}
      </FadeInView>
    </View>
  );
});

/**
 * Asking for show alone lets a caller pass any object that has it.
 */
type Dialogs = Pick<DialogUIStore, 'show'>;

/**
 * Answers what show gives back, since the caller waits on it for the dismissal before it clears
 * the stored reward.
 */
export const showVictory = (dialogs: Dialogs, props: CelebribotsVictoryDialogProps) =>
  dialogs.show(() => <CelebribotsVictoryDialog {...props} />);

export const showFrameIsLate = (dialogs: Dialogs) =>
  dialogs.show(() => (
    <StandardDialog
      title={loc('celebribot_frame_late_title')}
      message={loc('celebribot_frame_late_message')}
      buttonText={loc('dialog_ok')}
    />
  ));

/**
 * Shared by avatar and box, so both kinds of prize take the same room.
 */
const kSize = 176;

/**
 * The fireflies reach beyond the prize, 320 + 2 × 40 = 400 wide and 250 + 2 × 120 = 490 high, and
 * let touches through to what they cover.
 */
const styles = StyleSheet.create({
  prize: { alignItems: 'center', justifyContent: 'center', width: 320, height: 250 },
  fireflies: { position: 'absolute', top: -120, bottom: -120, left: -40, right: -40, pointerEvents: 'none' },
  page: { alignItems: 'center', justifyContent: 'center', width: 320 },
  box: { width: kSize, height: kSize },
});
