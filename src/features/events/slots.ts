import type { ComponentType, ReactNode } from 'react';
import type { ImageSourcePropType } from 'react-native';
import { registry } from '@/core/slots/registry';
import type { ChallengeModel } from '@/features/challenges';
import type { CarouselCellProps } from '@/features/games-list';
import type { IDeepLinkableObject } from '@/shell/links/DeepLinkInfo';
import { isolated } from '@/ui/errors/isolated';
import { featurePart } from '@/ui/featurePart';
import type { InGameEventsSection } from './models/InGameEventsSection';

/** What a feature shows on the Events tab. */
interface EventsOnTab {
  /** The kind of event, by the name that its page in the carousel on home has. Analytics know it by it. */
  readonly section: string;
  /** The events of this kind that run now. Observable. */
  readonly sections: () => readonly InGameEventsSection[];
  /** Drawn once for each, with `layout` for the tab and `entryId` of the section. The tab waits for its `load`. */
  readonly Cell: ComponentType<CarouselCellProps> & { readonly load?: () => Promise<unknown> };
  /** Takes links to the events. One that means an event that is over should say so. */
  readonly links?: Required<IDeepLinkableObject>;
}

export const eventsOnTab = registry<EventsOnTab>(
  'eventsOnTab',
  isolated(({ section }) => `InGameEvents-${section}`, { sections: [] }),
);

export interface EventCellProps {
  readonly title: string;
  readonly description?: string | null | undefined;
  readonly picture: ImageSourcePropType | undefined;
  /** In place of the description. */
  readonly ribbon?: ReactNode;
  /** The ground below the picture, from top to bottom. */
  readonly plate: readonly string[];
  /** Says how long the event still runs. */
  readonly challengeModel: Pick<ChallengeModel, 'isExpired' | 'timeLeft'>;
  /** Tomorrow there is a new one: the last hours of this one are no alarm. */
  readonly returnsDaily?: boolean;
  readonly isCompleted?: boolean;
  /** How far the player is, in the bar's place: `<EventProgress progress={2} goal={5} />`. Gone once the event is completed. */
  readonly children?: ReactNode;
  readonly onPress: () => unknown;
}

/** What an event looks like on the tab. It marks by itself what is new to the player. */
export const EventCell = featurePart<EventCellProps>('EventCell');

export interface EventProgressProps {
  readonly progress: number;
  readonly goal: number;
  /** "stars", after the numbers. */
  readonly noun?: string;
}

export const EventProgress = featurePart<EventProgressProps>('EventProgress');
