import type { ComponentType } from 'react';
import { keyedRegistry } from '@/core/slots/keyedRegistry';
import type { PersonalGoalsSection } from './models/PersonalGoalsSection';

interface GoalsOfOthers {
  /** All that the list shows of the section, as wide as a card. */
  readonly Item: ComponentType;
  /** In points: lists lay out from it. Observable, as what follows. */
  readonly getExpectedItemHeight: () => number;
  readonly isShown: () => boolean;
}

/** Sections in the list of goals that other features fill. */
export const goalsOfOthers = keyedRegistry<PersonalGoalsSection, GoalsOfOthers>('goalsOfOthers');
