/*
 * Renders the list of a club league to a string and holds the median to 100 milliseconds. The app
 * is bound first, then the stores that the list reads are replaced by a filled board and plain
 * objects with fixed answers. A trial render proves that the player's own club appears before any
 * time is taken.
 */
import { createElement } from 'react';
import { renderToString } from 'react-dom/server';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { GuildsLeaderboardList } from '@/features/club-events/leagues/screen/GuildsLeaderboardList';
import { GuildModel } from '@/features/clubs/models/GuildModel';
import { LeaderboardModel } from '@/features/leaderboards';
import { compare, type Bench } from './Bench';
import { bindAll } from './bindAll';

const kClubs = 100;
const kFirstClub = 701;
/** Far down the board. */
const kOwnRank = 80;
const kTier = 'guilds-gold-3';
const kBoard = 'board';

/**
 * Ids follow the rank, from 701 at the top to 800, so the player's club at rank 80 is 781.
 */
const ids = Array.from({ length: kClubs }, (_, rank) => kFirstClub + rank);

function guildOf(id: number): GuildModel {
  const guild = new GuildModel();
  guild.updateFromGuildAttributes({ guildId: String(id), name: `Club ${id}` });
  return guild;
}

export default {
  name: `Opening a league of ${kClubs} clubs at the player’s own`,
  baseline: 'the longest that players do not notice',
  aim: 1,
  isLimit: true,
  async run() {
    // Binding comes before the overrides, which replace single entries of what it has bound.
    bindAll();
    DependencyContainer.override(ServiceTypes.LocalStorage, { hydrate: async () => false } as never);
    const guilds = new Map(ids.map(id => [id, guildOf(id)]));
    const board = new LeaderboardModel();
    // Ranks count from 0 and scores fall by 10 a place, from 1000 down to 10, so there are no
    // ties. The player's club has 200.
    const users = ids.map((id, rank) => ({ id, rank, score: 10 * (kClubs - rank) }));
    board.update({ status_code: 0, data: { users, tier: kTier } }, kBoard);
    DependencyContainer.override(DomainStoreTypes.Guilds, {
      currentGuild: guilds.get(kFirstClub + kOwnRank),
      // Board entries carry just id, rank and score; names such as 'Club 781' come from the guild
      // models found here.
      getGuild: (id: number) => guilds.get(id),
    } as never);
    DependencyContainer.override(DomainStoreTypes.GuildsLeaderboard, {
      currentGuildLeaderboard: board,
      currentGuildTier: kTier,
      promotionZone: () => 5,
      demotionZone: () => 5,
      guildLeaderboardRewardConfigModel: { rewardsFor: () => undefined },
    } as never);
    DependencyContainer.override(ScreenStoreTypes.GuildsLeaderboard, {
      leaderboardScrollAnimationSeen: true,
      shouldShowEOWOnLeaderboardScreen: true,
    } as never);
    const open = () => renderToString(createElement(GuildsLeaderboardList));
    // A list that left out the player's row would render faster and still pass, so the bench stops
    // here instead of timing it.
    if (!open().includes(`Club ${kFirstClub + kOwnRank}`)) throw new Error('The player’s club is not in sight');
    const { ours } = await compare(20, { ours: open });
    return { ours, baseline: 100 };
  },
} satisfies Bench;
