import { useSyncExternalStore } from 'react';
import { Images } from '@/assets/images';
import { raise } from '../../RNAppBridge';
import { dataCache } from '../dataCache';
import type { BoardText } from '../texts';

const flames = [1, 2, 3, 4, 5, 6, 7].map(
  level => Images[`icon_streaks_18x24_${level as 1 | 2 | 3 | 4 | 5 | 6 | 7}`].uri,
);

/** How long both players have played day after day, at the opponent's seat. The script explains it. */
export function Streak({ text }: { readonly text: BoardText }) {
  const streaks = useSyncExternalStore(dataCache.subscribe, () => dataCache.now.streaksDataModel);
  const { streakCount, streakLevel, streakState, userId } = streaks?.userModel ?? {};
  // The script tells of no row of days where a game counts for none: what is known then is of the last game.
  const isHere = dataCache.now.attachedGame?.users?.some(user => user?.id === userId);
  if (!isHere || !streaks?.shouldShowOnGameboard || !streakCount || !streakLevel || streakState === 'Hidden')
    return null;
  const isExpiring = streakState === 'Expiring';
  return (
    <button
      className={isExpiring ? 'streak expiring' : 'streak'}
      aria-label={text('streak', streakCount)}
      onClick={() => raise('ShowStreaksInfoDialog', userId)}
    >
      <img src={isExpiring ? Images.icon_streaks_expiring.uri : flames[streakLevel - 1]} alt="" />
      {streakCount}
    </button>
  );
}
