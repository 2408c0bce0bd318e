/*
 * Wires badges into the rest of the app and passes on what other features may import from here.
 * Nothing is registered on import except the badge texts; registerBadges does the rest when it is
 * called, by handing loaders and callbacks to the registries. Screens, sections and the dialog are
 * given as dynamic imports, and titles and counts as functions, so that they are worked out when
 * asked for and not at registration.
 */
import { configRegistry } from '@/core/config/ConfigDefaults';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { debugSections } from '@/debug/debugSections';
import { inventoryRows } from '@/features/inventory';
import { playerProfileOptions, ProfileTaxonomy } from '@/features/profile';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { routes } from '@/shell/navigation/routes';
import { featurePart } from '@/ui/featurePart';
import { BadgeService } from './BadgeService';
import { BadgeStore } from './BadgeStore';
import { BadgeCaseScreenStore } from './case/BadgeCaseScreenStore';
import { configDefaults } from './configDefaults';
import { openBadgeCase } from './openBadgeCase';
import { BadgeCompletionDialog } from './parts';
import './texts/badgeTexts';

export { celebrateBadge } from './celebrateBadge';
export { BadgeModel, type BadgeRecord } from './models/BadgeModel';
export { BadgeType } from './models/BadgeType';
export { BadgeCompletionDialog, type ShownBadge } from './parts';

const BadgesInventoryRow = featurePart('BadgesInventoryRow', () => import('./inventory/BadgesInventorySection'));

/** What players are given for challenges that they have won. */
export function registerBadges(): void {
  configRegistry.register(configDefaults);
  DependencyContainer.bind(ServiceTypes.Badge, BadgeService)
    .bind(DomainStoreTypes.Badge, BadgeStore)
    .bind(ScreenStoreTypes.BadgeCase, BadgeCaseScreenStore);
  // The part is declared in parts without a loader and gets it here, so that code showing the
  // dialog needs to import parts alone.
  BadgeCompletionDialog.register(() => import('./BadgeCompletionDialog'));
  routes.register(NavigationRouteName.LoggedIn, {
    [NavigationRouteName.BadgeCase]: {
      load: () => import('./case/BadgeCaseScreen'),
      options: () => ({ title: loc('inventory_badges_header_title') }),
    },
  });
  inventoryRows.register({
    type: 'badges',
    // Shown even to a player without badges, for whom the section has content of its own.
    isShown: () => true,
    newCount: () => DependencyContainer.get(ScreenStoreTypes.BadgeCase).newBadgesSinceLastVisit.length,
    explanation: 'Badge(s) from badge case section',
    fetchData: async () => {
      // Read at each fetch, since the user may have changed since registration; without one,
      // nothing is fetched.
      const { loggedInUser } = DependencyContainer.get(DomainStoreTypes.User);
      if (loggedInUser) await DependencyContainer.get(DomainStoreTypes.Badge).fetchBadgesForUser(loggedInUser);
    },
    height: 182,
    Row: BadgesInventoryRow,
  });
  playerProfileOptions.register({
    key: ProfileTaxonomy.badges,
    title: () => loc('inventory_badges_header_title'),
    // Profiles of bots get no such option.
    isOffered: ({ isBot }) => !isBot,
    onPress({ id }) {
      ProfileTaxonomy.trackBadgeCaseClicked();
      // The id is that of the profile being looked at, which may be another player's.
      openBadgeCase(id);
    },
  });
  debugSections.register(() => import('./debug'));
}
