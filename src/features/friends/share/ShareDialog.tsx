import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import { TileWord } from '@/ui/controls/TileWord';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { DialogHeaderBackdrop } from '@/ui/dialog/standard/DialogHeaderBackdrop';
import { StandardDialogWithHeader } from '@/ui/dialog/standard/StandardDialogWithHeader';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors, radii } from '@/ui/theme/tokens';
import { SocialColors } from '../featureColours';
import { InvitationFailedDialog } from './InvitationFailedDialog';
import { sendInvitation, type ShareChannel, type ShareResult } from './sendInvitation';
import { ShareOptions } from './ShareOptions';

interface ShareDialogProps {
  readonly title: string;
  readonly text: string;
  /** What the others will read, before the link. */
  readonly message: string;
  /** The subject of a mail. */
  readonly subject: string;
  /** Answers an empty text where no link can be made. */
  readonly getLink: (channel: ShareChannel) => Promise<string>;
  readonly onSharePressed?: (channel: ShareChannel) => unknown;
  /** Told what became of it where a sheet has said so. */
  readonly onResult?: (result: ShareResult, channel: ShareChannel) => unknown;
  readonly onClosePress?: () => unknown;
  /** Where a failure is logged. */
  readonly loggingTag: string;
}

/** Making a link takes a moment. If it takes longer than this, the player may try another way. */
const kPatience = 10 * kSecondInMillis;

/** In points of usual text: a window that is no taller has little room between Otto and the channels. */
const kShortWindow = 600;

const headerSectionOverrides = { backdrop: <DialogHeaderBackdrop colors={SocialColors.card} /> };

/** Otto asks whom to tell, and how. It stays open, so that players can reach several friends in several ways. */
export const ShareDialog = observer(function ShareDialog(props: ShareDialogProps) {
  const { title, text, message, onClosePress } = props;
  const facebookUIStore = DependencyContainer.get(ScreenStoreTypes.Facebook);
  const hasMessenger = useMessenger();
  const { fontScale, height } = useWindowDimensions();
  const isShort = height / fontScale <= kShortWindow;
  const [isWaiting, share] = useSharing(props);
  return (
    <StandardDialogWithHeader
      debugBreadcrumbName="ShareDialog"
      topOverflowContent={<Image source={Images.image_invite_friends} resizeMode="contain" style={styles.otto} />}
      headerSectionOverrides={headerSectionOverrides}
      title={title}
      message={text}
      onClosePress={onClosePress}
      middleContentStyle={styles.lastPart}
      middleContent={
        <View style={[styles.middle, isShort && styles.middleIfShort]}>
          <View style={[styles.pitch, isShort && styles.pitchIfShort]}>
            <FittingText style={styles.message}>{message}</FittingText>
            <TileWord word="LORIMO" tileSize={isShort ? 24 : 30} maxWidth={230} />
          </View>
          <ShareOptions
            onSharePressed={share}
            showFacebook={facebookUIStore.shouldShowFriendInvite}
            showMessenger={hasMessenger}
            containerStyle={isWaiting && styles.waiting}
          />
        </View>
      }
    />
  );
});

/** Whether a link is being made, and how to send the invitation. */
function useSharing({ message, subject, getLink, onSharePressed, onResult, loggingTag }: ShareDialogProps) {
  const dialogUIStore = DependencyContainer.get(ScreenStoreTypes.Dialog);
  const controller = useDialogController();
  const [isWaiting, setWaiting] = useState(false);
  const isOpen = () => !controller || controller.isActive || controller.isAnimatingIn;

  const share = async (channel: ShareChannel): Promise<void> => {
    if (isWaiting) return;
    setWaiting(true);
    onSharePressed?.(channel);
    try {
      const link = await promiseWithTimeout(getLink(channel), kPatience);
      if (!isOpen()) return;
      if (!link) throw new Error('There is no link');
      const result = await sendInvitation(channel, { subject, message, link });
      if (result && isOpen()) void onResult?.(result, channel);
    } catch (error) {
      if (isOpen()) dialogUIStore.show(() => <InvitationFailedDialog error={error} loggingTag={loggingTag} />);
    } finally {
      setWaiting(false);
    }
  };
  return [isWaiting, share] as const;
}

/** Whether the device has the social network's messenger. */
function useMessenger(): boolean {
  const facebookService = DependencyContainer.get(ServiceTypes.Facebook);
  const [isThere, setThere] = useState(false);
  useEffect(() => {
    facebookService.isMessengerAvailable().then(setThere, () => {});
  }, [facebookService]);
  return isThere;
}

const styles = StyleSheet.create({
  otto: { width: 244, height: 130 },
  /** There are no buttons below. */
  lastPart: { marginBottom: 8 },
  middle: { width: '100%', gap: 18, paddingHorizontal: 14 },
  pitch: {
    alignItems: 'center',
    gap: 10,
    marginHorizontal: 6,
    paddingTop: 15,
    paddingHorizontal: 10,
    paddingBottom: 17,
    borderRadius: radii.cell,
    backgroundColor: NeutralColors.downFeather,
  },
  middleIfShort: { gap: 10 },
  pitchIfShort: { gap: 6, paddingTop: 8, paddingBottom: 10 },
  message: {
    textAlign: 'center',
    fontFamily: FontNames.museo300,
    fontSize: 17,
    lineHeight: 22,
    color: NeutralColors.quillInk,
  },
  waiting: { opacity: 0.5 },
});
