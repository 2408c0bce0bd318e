import { Image, type ImageSourcePropType, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { HighlightText } from '@/ui/controls/HighlightText';
import type { OverlaySlide } from '@/ui/overlay/slides/OverlaySlide';
import { OverlayPaginatedSlides } from '@/ui/overlay/slides/OverlayPaginatedSlides';
import { kMiddleContentStandardScaleAnimation } from '@/ui/overlay/standard/kMiddleContentStandardScaleAnimation';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import { SeasonPicture } from './SeasonPicture';
import './texts/turnTexts';

interface SeasonPassInfoDialogProps {
  /** It comes by itself: the player reads it to its end. */
  isFtue?: boolean;
}

const kPictureHeight = 200;

const Picture = ({ source }: { source: ImageSourcePropType }) => (
  <Image source={source} resizeMode="contain" style={styles.picture} />
);

const slides = (isFtue: boolean): readonly OverlaySlide[] => [
  {
    title: loc('season_pass_info_path_title'),
    slideBodyText: <HighlightText>{loc('season_pass_info_path')}</HighlightText>,
    content: () => <SeasonPicture />,
    enableButtonsOverride: !isFtue,
  },
  {
    title: loc('season_pass_info_vip_title'),
    slideBodyText: <HighlightText>{loc('season_pass_info_vip')}</HighlightText>,
    content: () => <Picture source={Images.image_season_vip_side} />,
    enableButtonsOverride: !isFtue,
  },
  {
    title: loc('season_pass_info_keys_title'),
    slideBodyText: <HighlightText>{loc('season_pass_info_keys')}</HighlightText>,
    content: () => <Picture source={Images.image_pgl_ftue} />,
  },
];

/** How a season works, on three pages: the path, its VIP side, and where the keys come from. */
export const SeasonPassInfoDialog = ({ isFtue = false }: SeasonPassInfoDialogProps) => (
  <StandardOverlay
    forceFlow={isFtue}
    title={loc('season_pass_info_path_title')}
    middleContent={<OverlayPaginatedSlides slides={slides(isFtue)} contentHeight={kPictureHeight} />}
    animationOverrides={[kMiddleContentStandardScaleAnimation]}
    buttonText={loc('season_pass_info_cta')}
  />
);

const styles = StyleSheet.create({ picture: { width: 300, height: kPictureHeight } });
