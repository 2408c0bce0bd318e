import { AppInfoService } from '@/core/build/AppInfoService';
import { configRegistry } from '@/core/config/ConfigDefaults';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { debugSections } from '@/debug/debugSections';
import { ReportAbuseScreenOptions } from '@/shell/headers/profileScreenOptions';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { routes } from '@/shell/navigation/routes';
import { configDefaults } from './configDefaults';
import { registerElsewhere } from './registerElsewhere';
import { GuildsService } from './services/GuildsService';
import { GuildsCreateNew, GuildsHub } from './slots';
import { GuildsInboxUIStore } from './stores/GuildsInboxUIStore';
import { GuildsStore } from './stores/GuildsStore';
import { GuildsUIStore } from './stores/GuildsUIStore';
import './texts/clubTexts';

export {
  type GuildTab,
  guildBadges,
  GuildsDailyPuzzleFab,
  guildMessageViews,
  GuildsSharedGoalsProgress,
  guildTabs,
  GuildTrophyTotal,
  howClubDoes,
  type MemberProgressProps,
} from './slots';
export { showJoinWelcome } from './hub/firstUse/showJoinWelcome';
export * from './models/guildAnswers';
export { GuildMemberModel } from './models/GuildMemberModel';
export { GuildMetaModel } from './models/GuildMetaModel';
export { GuildModel } from './models/GuildModel';
export { GuildsLeaderboardUtils } from './models/GuildsLeaderboardUtils';
export { GuildsMainTab } from './models/GuildsMainTab';
export * from './models/guildNames';
export { kDefaultGuildIcon, GuildsIconSize, GuildsUtils } from './models/GuildsUtils';
export { JoinCooldownType } from './models/joinRequests';
export { TrophySourcesType } from './models/TrophySourcesType';
export { GuildsTaxonomy, JoinSource } from './taxonomy/GuildsTaxonomy';

/** Clubs of players: finding one, and being in it. */
export function registerClubs(): void {
  configRegistry.register(configDefaults);
  DependencyContainer.bind(ServiceTypes.Guilds, GuildsService)
    .bind(DomainStoreTypes.Guilds, GuildsStore)
    .bind(ScreenStoreTypes.Guilds, GuildsUIStore)
    .bind(ScreenStoreTypes.GuildsInbox, GuildsInboxUIStore);
  debugSections.register(() => import('./debug'));
  registerElsewhere();
  // The other editions have no tab for them, and links there lead nowhere.
  if (!AppInfoService.isLorimo3()) return;
  routes.register(NavigationRouteName.Home, { [NavigationRouteName.Guilds]: { load: () => import('./GuildsTab') } });
  const options = { headerShown: false };
  routes.register(NavigationRouteName.LoggedIn, {
    [NavigationRouteName.GuildPreview]: { load: () => import('./preview/GuildPreview'), options },
    [NavigationRouteName.GuildsEdit]: { load: () => import('./own/form/GuildsEdit'), options },
    [NavigationRouteName.GuildsInfo]: { load: () => import('./own/info/GuildsInfo'), options },
    [NavigationRouteName.GuildsInvite]: { load: () => import('./own/invite/GuildsInvite'), options },
    [NavigationRouteName.GuildsReport]: { load: () => import('./own/GuildsReport'), options: ReportAbuseScreenOptions },
  });
  GuildsCreateNew.register(() => import('./own/form/GuildsCreateNew'));
  GuildsHub.register(() => import('./hub/GuildsMainScreen'));
}
