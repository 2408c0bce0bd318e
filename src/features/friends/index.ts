import { configRegistry } from '@/core/config/ConfigDefaults';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { experimentRegistry } from '@/core/experiments/ExperimentDefaults';
import { loadedWithTexts } from '@/core/text/translations';
import { profileShareFlow } from '@/features/profile';
import { linkDialogs } from '@/shell/links/linkDialogs';
import { configDefaults } from './configDefaults';
import { experimentDefaults } from './experimentDefaults';
import { SocialScreenStore } from './stores/SocialScreenStore';

export type { SocialEntry } from './models/SocialEntry';
export type { SocialSectionType } from './models/SocialSectionType';
export type { FacebookReconnectionType } from './reconnect/FacebookReconnectionType';

/** Whom the player knows, and how to reach the others. */
export function registerFriends(): void {
  configRegistry.register(configDefaults);
  experimentRegistry.register(experimentDefaults);
  DependencyContainer.bind(ScreenStoreTypes.Social, SocialScreenStore);
  linkDialogs.register({
    InviteUnavailableDialog: async () => ({
      default: (await import('./share/inviteDialogs')).InviteUnavailableDialog,
    }),
  });
  profileShareFlow.register(async () => {
    const { showProfileShareFlow } = await loadedWithTexts(import('./share/shareProfile'));
    showProfileShareFlow();
  });
}
