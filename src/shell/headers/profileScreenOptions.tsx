import { StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { HeaderLeftButton } from '@/ui/controls/HeaderLeftButton';
import { HeaderRightButton } from '@/ui/controls/HeaderRightButton';
import { ProfileHeaderSettingsButton } from './featureParts';
import { paramsOf, standardHeaderStyle, type HeaderOptions } from './HeaderOptions';
import './texts/headerTexts';

/** The player's own profile. */
export const TabbedProfileScreenOptions: HeaderOptions = () => ({
  title: loc('profile_view_title'),
  headerStyle: standardHeaderStyle(),
  headerRight: () => DependencyContainer.find(DomainStoreTypes.Guilds)?.isEnabled && <ProfileHeaderSettingsButton />,
});

/** For another player's profile. The screen says whether there is anything behind the dots. */
export const PlayerProfileScreenOptions: HeaderOptions = screen => ({
  title: loc('profile_view_title'),
  gestureEnabled: false,
  headerRight: () =>
    paramsOf(screen).optionsClicked && (
      <HeaderRightButton
        accessibilityLabel={loc('profile_view_options')}
        icon_off={Images.icon_options_off}
        icon_on={Images.icon_options_on}
        iconStyle={styles.icon}
        onPress={() => paramsOf(screen).optionsClicked?.()}
      />
    ),
});

/** The arrow and the hardware's back button lead back, unless the caller has other plans. */
export const ReportAbuseScreenOptions: HeaderOptions = screen => ({
  title: loc('profile_report_web_view_header_title'),
  headerLeft: ({ tintColor }) => {
    const { onHeaderLeftPress } = paramsOf(screen);
    return <HeaderLeftButton color={tintColor} onPress={onHeaderLeftPress && (() => onHeaderLeftPress())} />;
  },
});

const styles = StyleSheet.create({ icon: { width: 25, height: 25 } });
