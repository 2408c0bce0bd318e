/** What other features bring to ladders. */
import { featurePart } from '@/ui/featurePart';

/** What a win against a bot brings the player's club. `place` is that of the bot among those of all ladders. */
export const GuildsTrophyRewardCapsuleWithTooltip = featurePart<{ readonly place: number }>(
  'GuildsTrophyRewardCapsuleWithTooltip',
);
