import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { sanitizeColor } from '@/core/utils/colours';
import { GuildsLeaderboardUtils } from '@/features/clubs';
import { NeutralColors } from '@/ui/theme/tokens';

interface LeagueShelf {
  readonly top: string;
  readonly bottom: string;
  readonly edge: string;
  /** The colour of what is written on it. */
  readonly ink: string;
}

/** The colours on which a league's goods lie: its own, or else those of its card. Observable. */
export function shelfOf(league: string): LeagueShelf {
  const uiStore = DependencyContainer.get(ScreenStoreTypes.GuildsLeaderboard);
  const { guildLeaderboardConfigModel } = DependencyContainer.get(DomainStoreTypes.GuildsLeaderboard);
  const style = guildLeaderboardConfigModel?.styles.store[league];
  const fallback = uiStore.leagueCardTopColor(league);
  const colour = (name: string, other: string) => sanitizeColor(style?.[name], other, `Store's ${name} of ${league}`);
  return {
    top: colour('cell_top_color', fallback),
    bottom: colour('cell_bottom_color', uiStore.leagueCardBottomColor(league)),
    edge: colour('cell_border_color_middle', uiStore.leagueCardBorderColor(league)),
    ink: style ? NeutralColors.quillInk : NeutralColors.white,
  };
}

/** How many tiers the club has to climb until it plays in a league. Observable. */
export function tiersUntil(league: string): number {
  const { currentTier, guildLeaderboardConfigModel } = DependencyContainer.get(DomainStoreTypes.GuildsLeaderboard);
  const tiers = guildLeaderboardConfigModel?.tiers ?? [];
  const first = tiers.findIndex(tier => GuildsLeaderboardUtils.getLeagueFromTier(tier) === league);
  return currentTier && tiers.includes(currentTier) ? Math.max(0, first - tiers.indexOf(currentTier)) : 0;
}
