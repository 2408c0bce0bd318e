import { loc } from '@/core/text/loc';
import type { HeaderOptions } from '@/shell/headers/HeaderOptions';
import { TabbedProfileScreenOptions } from '@/shell/headers/profileScreenOptions';
import { featurePart } from '@/ui/featurePart';
import { otherTabs } from './screens/useProfileTabs';

export const ProfileTabs = featurePart('ProfileTabs', () => import('./controls/ProfileTabs'));

/** The header of the player's own profile. */
export const tabbedProfileOptions: HeaderOptions = screen => ({
  ...TabbedProfileScreenOptions(screen),
  headerTitle: () => (otherTabs().length > 0 ? <ProfileTabs /> : loc('profile_view_title')),
});
