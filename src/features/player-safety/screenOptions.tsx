import type { StackNavigationOptions } from '@react-navigation/stack';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { loc } from '@/core/text/loc';
import { ScreenHeader } from '@/shell/navigation/ScreenHeader';

/** For the screens that hide a phone's banner: its room goes, too. */
const withoutBanner = (): StackNavigationOptions =>
  DeviceInfoService.usesTabletUI() ? {} : { header: props => <ScreenHeader {...props} /> };

/** The screen goes on in the header's colours. */
export const PlayerSafetyScreenOptions = (): StackNavigationOptions => ({
  ...withoutBanner(),
  title: loc('player_safety_header'),
  headerStyle: { boxShadow: 'none' },
});

export const GlobalChatSettingsOptions = (): StackNavigationOptions => ({
  ...withoutBanner(),
  title: loc('settings_global_chat'),
});
