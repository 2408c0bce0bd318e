import { useEffect, useState } from 'react';
import type { LeaderboardModel } from '@/features/leaderboards';
import type { GuildModel } from '../models/GuildModel';
import { findLeagues, hasLeagues } from '../neighbours';

type Fetch = 'fetchGuildLeaderboard' | 'fetchGuildMemberLeaderboard';

/** A board of the clubs' leagues, once it is there. Without leagues there is none. */
export function useBoard(guild: GuildModel, fetch: Fetch): LeaderboardModel | undefined {
  const [board, setBoard] = useState<LeaderboardModel>();
  const isOn = hasLeagues();
  useEffect(() => {
    let isWanted = isOn;
    void findLeagues()
      ?.[fetch](guild, false)
      .then(found => isWanted && setBoard(found ?? undefined));
    return () => void (isWanted = false);
  }, [fetch, guild, isOn]);
  return isOn ? board : undefined;
}
