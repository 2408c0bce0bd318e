import { DependencyContainer, ServiceTypes } from '@/core/container';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { SettingsButtonWithoutCapsule } from '@/ui/controls/SettingsButtonWithoutCapsule';
import { ProfileTaxonomy } from '../ProfileTaxonomy';

/** The gear over the player's own profile. */
export default function ProfileHeaderSettingsButton() {
  const navigationService = DependencyContainer.get(ServiceTypes.Navigation);
  const openSettings = () => {
    ProfileTaxonomy.trackSettingsButtonClicks();
    void navigationService.navigate({ routeName: NavigationRouteName.Settings });
  };
  return <SettingsButtonWithoutCapsule onPress={openSettings} style={{ width: 25, height: 25 }} />;
}
