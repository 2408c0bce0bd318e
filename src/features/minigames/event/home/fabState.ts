import type { MinigameEvent } from '../../models/MinigameEvent';
import type { MinigameEventData } from '../stores/MinigameEventData';

/** What home's button says of its event. */
export const MinigameEventsFabState = {
  Complete: 'Complete',
  ActivePlay: 'ActivePlay',
  ActiveTimer: 'ActiveTimer',
  /** Until the player has pressed it in the last days. */
  EndingSoon: 'EndingSoon',
  EndingSoonPlay: 'EndingSoonPlay',
  EndingSoonTimer: 'EndingSoonTimer',
} as const;
export type MinigameEventsFabState = keyof typeof MinigameEventsFabState;

export function fabStateOf(
  event: Pick<MinigameEvent, 'hasResource' | 'isComplete' | 'isEndingSoon'> | undefined,
  record: Pick<MinigameEventData, 'hasPressedFabEndingSoon'> | undefined,
): MinigameEventsFabState {
  if (!event || event.isComplete) return 'Complete';
  if (!event.isEndingSoon) return event.hasResource ? 'ActivePlay' : 'ActiveTimer';
  if (!record?.hasPressedFabEndingSoon) return 'EndingSoon';
  return event.hasResource ? 'EndingSoonPlay' : 'EndingSoonTimer';
}
