import { loc } from '@/core/text/loc';
import { GuildsMainTab } from '../models/GuildsMainTab';
import { type GuildTab, guildTabs } from '../slots';
import { GuildsComingSoonLeaderboard } from './GuildsComingSoonLeaderboard';
import '../texts/clubTexts';

const { Leaderboard, Store } = GuildsMainTab;

/** Until clubs play against each other. */
const league: GuildTab = { title: () => loc('guilds_leaderboard_tab_title'), Page: GuildsComingSoonLeaderboard };

const tabAt = (tab: GuildsMainTab): GuildTab | undefined => {
  const found = guildTabs.find(tab);
  return found?.isOffered?.() === false ? undefined : found;
};

/** What stands beside the club's chat. Observable. */
export const otherTabs = (): ReadonlyMap<GuildsMainTab, GuildTab> => {
  const store = tabAt(Store);
  return new Map([[Leaderboard, tabAt(Leaderboard) ?? league], ...(store ? [[Store, store] as const] : [])]);
};
