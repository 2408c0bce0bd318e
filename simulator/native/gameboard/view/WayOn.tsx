/*
 * Draws the one button that leads on from a finished game. It watches the data cache, so a rematch
 * button turns into a reward button as soon as the model there asks for rewards. The reward is
 * raised as an event, while the rematch is the caller's own handler.
 */
import { useSyncExternalStore } from 'react';
import { raise } from '../../RNAppBridge';
import { art } from '../art';
import { dataCache } from '../dataCache';
import type { BoardText } from '../texts';

interface WayOnProps {
  readonly text: BoardText;
  readonly onRematch: () => void;
  readonly className: string;
  /**
   * Counts for the rematch alone: the reward button has no picture.
   */
  readonly hasIcon?: boolean;
}

/** What comes after a game: what its win has brought, else another one. */
export function WayOn({ text, onRematch, className, hasIcon = false }: WayOnProps) {
  const told = useSyncExternalStore(dataCache.subscribe, () => dataCache.now.celebribotsModel);
  if (told?.shouldDisplayRewards)
    return (
      <button className={className} onClick={() => raise('CollectRewardsForCelebribot')}>
        {text('reward')}
      </button>
    );
  return (
    <button className={className} onClick={onRematch}>
      {hasIcon && <img src={art('icon_rematch_white')} alt="" />}
      {text('rematch')}
    </button>
  );
}
