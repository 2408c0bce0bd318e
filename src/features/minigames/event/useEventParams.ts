import { useRoute } from '@react-navigation/native';
import type { MinigameEvent } from '../models/MinigameEvent';
import { kNavigationPropsKeyMinigameEvent, kNavigationPropsKeySourceOfEntry } from '../models/minigameNames';

interface Params {
  /** Made anew each time: only its id says which event is meant. */
  readonly [kNavigationPropsKeyMinigameEvent]?: Pick<MinigameEvent, 'challengeId'>;
  readonly [kNavigationPropsKeySourceOfEntry]?: string;
}

/** Which event the screen is to show, 0 for none, and where the player comes from. */
export function useEventParams() {
  const params = (useRoute().params ?? {}) as Params;
  return {
    challengeId: params[kNavigationPropsKeyMinigameEvent]?.challengeId ?? 0,
    source: params[kNavigationPropsKeySourceOfEntry] ?? '',
  };
}
