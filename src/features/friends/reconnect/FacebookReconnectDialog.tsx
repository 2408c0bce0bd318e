import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import { SocialTaxonomy } from '@/features/discover';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import type { OverlaySlide } from '@/ui/overlay/slides/OverlaySlide';
import { OverlayPaginatedSlides } from '@/ui/overlay/slides/OverlayPaginatedSlides';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import '../texts/friendsTexts';
import { FacebookReconnectionType } from './FacebookReconnectionType';

const kPictureHeight = 200;

const pictures = [Images.image_fb_reconnect_1, Images.image_fb_reconnect_2, Images.image_fb_reconnect_3];

/** Players can answer on every page. */
const slides = (): readonly OverlaySlide[] =>
  pictures.map((source, index) => ({
    content: () => <Image source={source} resizeMode="contain" style={styles.picture} />,
    subtitle: loc(`fb_reconnect_screen_${index + 1}_title`),
    slideBodyText: loc(`fb_reconnect_screen_${index + 1}_subtitle`),
    enableButtonsOverride: true,
  }));

/** What the social network is good for, and whether the player wants it back. */
export const FacebookReconnectDialog = observer(({ connectType }: { connectType: FacebookReconnectionType }) => {
  const facebookUIStore = DependencyContainer.get(ScreenStoreTypes.Facebook);
  const reconnectStore = DependencyContainer.get(ScreenStoreTypes.FacebookReconnect);
  const eventEmitterService = DependencyContainer.get(ServiceTypes.EventEmitter);
  const controller = useDialogController();
  const currentPageIndex = useRef(0);
  useMountEffect(() => SocialTaxonomy.trackFacebookReconnectViewed(connectType, 0));

  const connect = async () => {
    if (connectType === FacebookReconnectionType.DataReauthorization) return reconnectStore.reauthorizeDataAccess();
    await facebookUIStore.tryToConnect('FBLoginSourceReconnectDialog');
  };
  const accept = async () => {
    SocialTaxonomy.trackFacebookReconnectClicked(connectType, currentPageIndex.current);
    await connect();
    void controller?.dismiss();
  };
  const decline = () => {
    SocialTaxonomy.trackFacebookReconnectCancel(connectType, currentPageIndex.current);
    eventEmitterService.emit(AppEvents.RejectFacebookConnectInterstitial);
  };
  return (
    <StandardOverlay
      forceFlow
      logoContent={<Image source={Images.lrm_logo} resizeMode="contain" style={styles.logo} />}
      middleContent={
        <OverlayPaginatedSlides
          slides={slides()}
          contentHeight={kPictureHeight}
          onIndexChanged={index => (currentPageIndex.current = index)}
        />
      }
      buttonText={loc('fb_reconnect_dialog_yes_title')}
      buttonProps={{ keepOpenOnPress: true }}
      onPress={() => void accept()}
      secondaryButtonText={loc('fb_reconnect_dialog_no_title')}
      onPressSecondary={decline}
    />
  );
});

const styles = StyleSheet.create({
  logo: { width: 200, height: 60 },
  picture: { width: (kPictureHeight * 17) / 16, height: kPictureHeight },
});
