import { useSyncExternalStore } from 'react';
import { art } from '../art';
import { goalsOnBoard, openGoals } from '../goals';
import { dataCache } from '../dataCache';
import type { BoardText } from '../texts';

/** The goals for which this game counts. A dot says that one is new or reached. */
export function GoalsButton({ text }: { readonly text: BoardText }) {
  const goals = useSyncExternalStore(dataCache.subscribe, goalsOnBoard);
  if (!goals) return null;
  return (
    <div className="goals">
      <button aria-label={text('goals')} data-about="goals" onClick={openGoals}>
        <img src={art('icon_goals')} alt="" draggable={false} />
        {goals.badgeVisible && <span className="count" />}
      </button>
    </div>
  );
}
