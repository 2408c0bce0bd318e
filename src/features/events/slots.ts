import type { ComponentType } from 'react';
import { registry } from '@/core/slots/registry';
import type { CarouselCellProps } from '@/features/games-list';
import type { InGameEventsSection } from './models/InGameEventsSection';

/** What a feature shows on the Events tab. */
export interface EventsOnTab {
  /** The events of this kind that run now. Observable. */
  readonly sections: () => readonly InGameEventsSection[];
  /** Drawn once for each, with `layout` for the tab and `entryId` of the section. */
  readonly Cell: ComponentType<CarouselCellProps>;
}

export const eventsOnTab = registry<EventsOnTab>('eventsOnTab');
