import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { SettingsButton } from '@/ui/controls/SettingsButton';
import { InfoButton } from '@/ui/headers/InfoButton';
import { paramsOf, type HeaderOptions } from './HeaderOptions';
import './texts/headerTexts';

/** The newer screens for tiles and frames explain themselves. */
const hasNewScreens = (): boolean => {
  const frames = DependencyContainer.find(ScreenStoreTypes.ProfileFrames);
  return frames?.isProfileFramesV2 ?? false;
};

export const CustomTilesScreenOptions: HeaderOptions = screen => ({
  title: loc('custom_tiles_screen_header'),
  ...(hasNewScreens() && {
    headerRight: () => (
      <InfoButton
        accessibilityLabel={loc('header_how_it_works')}
        onPress={() => paramsOf(screen).tileStylesInfoClicked?.()}
      />
    ),
  }),
});

export const CustomTilesInfoScreenOptions: HeaderOptions = screen => ({
  title: loc('custom_tiles_info_screen_header'),
  ...(hasNewScreens() && {
    headerRight: () => <SettingsButton onPress={() => paramsOf(screen).customTilesSettingsButtonClicked?.()} />,
  }),
});

export const ProfileFramesScreenOptions: HeaderOptions = screen => ({
  title: loc('profile_frames_screen_title'),
  ...(hasNewScreens() && {
    headerRight: () => (
      <InfoButton
        accessibilityLabel={loc('header_how_it_works')}
        onPress={() => paramsOf(screen).infoButtonClicked?.()}
      />
    ),
  }),
});
