import { createContext, useContext } from 'react';
import { InGameEventsSectionStatus } from '../models/InGameEventsSection';

interface EventPlace {
  readonly status: InGameEventsSectionStatus;
  /** No event of the same kind stands above it. */
  readonly isFirstOfKind: boolean;
}

/** How the tab lists the event whose cell it draws. Nothing outside the tab. */
export const EventPlaceOnTab = createContext<EventPlace | undefined>(undefined);

const { New, NewEvent, NewUpdate } = InGameEventsSectionStatus;
const marked: readonly unknown[] = [New, NewEvent, NewUpdate];

/** Whether the player has not seen the event on the tab before. It holds as long as they look. */
export const useIsNewEvent = (): boolean => marked.includes(useContext(EventPlaceOnTab)?.status);

export const useIsFirstOfKind = (): boolean => useContext(EventPlaceOnTab)?.isFirstOfKind ?? false;
