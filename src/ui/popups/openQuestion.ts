import { slot } from '@/core/slots/slot';
import { ScheduledPopup } from './ScheduledPopup';

/** What players have to answer before they play on. */
export interface Question {
  /** The scheduled popup that asks. */
  readonly key: ScheduledPopup;
  /** Nothing while that is still to be found out, for a few seconds at most. Observable. */
  readonly isOpen: () => boolean | undefined;
}

/** Popups, notices and links wait until the question is answered. */
export const openQuestion = slot<Question>('openQuestion', { key: ScheduledPopup.TOS, isOpen: () => false });

/** Whether everything that comes by itself has to wait for an answer. Observable. */
export const isAnswerDue = (): boolean => openQuestion.get().isOpen() !== false;
