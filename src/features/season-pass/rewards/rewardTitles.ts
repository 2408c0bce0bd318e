/*
 * Words the title and subtitle of a claim from its levels and from how far the collecting has
 * come. Levels that count from 0 get one added before they are shown, while the two ends of
 * claimAllTiersFromTo are shown as they are.
 */
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import type { SeasonPassRewardResults } from './SeasonPassRewardResults';

type ClaimedLevels = Pick<SeasonPassRewardResults, 'level' | 'isBonus' | 'claimAllTiersFromTo'>;

/** "Levels 3 to 7" */
function titleOf({ claimAllTiersFromTo, isBonus, level }: ClaimedLevels): string {
  // Without a range both ends are 0 and the range titles are passed over. 3 and 4 give the title
  // for two levels, 3 and 7 the one for many; 5 and 5 fall through to a single level.
  const [first = 0, last = 0] = claimAllTiersFromTo ?? [];
  if (last - first === 1) return sprintf(loc('season_pass_rewards_title_two_levels'), first, last);
  if (last > first) return sprintf(loc('season_pass_rewards_title_rewards_collected'), first, last);
  if (isBonus) return loc('season_pass_rewards_title_bonus');
  // A missing level becomes 0 and so gets the title for unknown levels; level 0 is shown as 1.
  const only = claimAllTiersFromTo ? last : (level ?? -1) + 1;
  return only > 0 ? sprintf(loc('season_pass_rewards_title_level'), only) : loc('season_pass_rewards_title_unknown');
}

interface Moment {
  readonly isCollecting: boolean;
  /** The last level of the season is among them, and Otto brings its gem. */
  readonly isTopTier: boolean;
  readonly goodsCount: number;
}

/**
 * The top tier has words of its own only while collecting; afterwards it is titled like other
 * claims.
 */
export function headingOf(levels: ClaimedLevels, { goodsCount, isCollecting, isTopTier }: Moment) {
  if (isCollecting && isTopTier) {
    return {
      title: loc('season_pass_rewards_title_top_tier'),
      subtitle: loc('season_pass_rewards_subtitle_top_tier'),
    };
  }
  if (isCollecting) return { title: titleOf(levels), subtitle: loc('season_pass_rewards_title_collecting_rewards') };
  const collected = loc('season_pass_rewards_subtitle_collected', { count: goodsCount });
  return { title: titleOf(levels), subtitle: goodsCount > 1 ? sprintf(collected, goodsCount) : undefined };
}

export function nameOfTileset(tilesetId: string): string {
  const tilesets = DependencyContainer.get(DomainStoreTypes.CustomTiles);
  return tilesets.nameOfTileset(tilesetId);
}

/** "Tide, from level 12" */
export const nameWithLevel = (name: string, rewardLevel: number | undefined): string =>
  rewardLevel === undefined ? name : sprintf(loc('season_pass_rewards_profile_frame'), name, rewardLevel + 1);
