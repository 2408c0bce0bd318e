/** What trophies bring to the league's page. Until then there is nothing in their places. */
import { featurePart } from '@/ui/featurePart';

/** In the page's head: a film for trophies, and the way to all that brings some. */
export const GuildsWatchToEarnButton = featurePart('GuildsWatchToEarnButton');
export const GuildsTrophySourcesButton = featurePart('GuildsTrophySourcesButton');
/** Over the board. */
export const LeaderboardTrophyBoostWidget = featurePart('LeaderboardTrophyBoostWidget');
