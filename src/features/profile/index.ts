import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { hudBadges } from '@/features/games-list';
import { ProfileHeaderSettingsButton } from '@/shell/headers/featureParts';
import { PlayerProfileScreenOptions } from '@/shell/headers/profileScreenOptions';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { routes } from '@/shell/navigation/routes';
import { knownNews } from './knownNews';
import { loadTabbedProfile } from './screens/loadTabbedProfile';
import { profileNews } from './slots';
import { MyProfileScreenStore } from './stores/MyProfileScreenStore';
import { tabbedProfileOptions } from './tabbedProfileOptions';

export * from './slots';
export { NoPlayer } from './controls/NoPlayer';
export { usePlayer } from './screens/usePlayer';
export { ProfileTaxonomy } from './ProfileTaxonomy';
export { TabbedProfileScreenTab } from './TabbedProfileScreenTab';

/** The player's own profile, and everybody else's. */
export function registerProfile(): void {
  DependencyContainer.bind(ScreenStoreTypes.MyProfile, MyProfileScreenStore);
  routes.register(NavigationRouteName.LoggedIn, {
    [NavigationRouteName.TabbedProfile]: {
      load: loadTabbedProfile,
      isPreloaded: true,
      options: tabbedProfileOptions,
    },
    [NavigationRouteName.PlayerProfile]: {
      load: () => import('./screens/PlayerProfileScreen'),
      options: PlayerProfileScreenOptions,
    },
  });
  ProfileHeaderSettingsButton.register(() => import('./controls/ProfileHeaderSettingsButton'));
  profileNews.register(...knownNews);
  hudBadges.register(sum => {
    const { value } = DependencyContainer.get(ScreenStoreTypes.MyProfile).hudAvatarBadge;
    sum.addValue({ value, explanation: 'Badges from the profile' });
  });
}
