import { ProfileHeaderSettingsButton } from '@/shell/headers/featureParts';
import { ownProfileCards } from '../slots';
import { ProfileTabs } from '../tabbedProfileOptions';

/** The screen comes with all that shows at once: nothing moves while the player looks. */
export async function loadTabbedProfile() {
  const parts = [ProfileTabs, ProfileHeaderSettingsButton, ...ownProfileCards.all().map(({ Card }) => Card)];
  const [screen] = await Promise.all([import('./TabbedProfileScreen'), ...parts.map(part => part.load?.())]);
  return screen;
}
