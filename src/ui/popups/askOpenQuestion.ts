import { reaction } from 'mobx';
import { DependencyContainer, DomainStoreTypes, follow, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { kHeldRoomStore } from '../layout/HeldRoomStore';
import { isAnswerDue, openQuestion } from './openQuestion';
import type { PopupQueue } from './PopupQueue';

/** In milliseconds. What has led to the question, a sign-in for instance, closes dialogs. */
const kUntilAsked = 300;

const question = () => DependencyContainer.get(ScreenStoreTypes.ScheduledPopup).question;

/** Nothing holds a question but a board and the popup that is up. */
function mayAsk(popups: PopupQueue): boolean {
  const { isNavigatorAvailable, areScreensMounted } = DependencyContainer.get(ServiceTypes.Navigation);
  const isSomebodyThere = isNavigatorAvailable && areScreensMounted;
  return isSomebodyThere && question() !== undefined && popups.hasRoomFor({ isForced: true, isForHome: true });
}

/** Whether the popup that asks is up, or has yet to come. Observable. */
export const isAsking = ({ currentDismissUniqueKey }: PopupQueue): boolean =>
  isAnswerDue() || currentDismissUniqueKey === openQuestion.get().key;

/** Asks what the player has to answer, again whenever something has closed the question without an answer. */
export function askOpenQuestion(popups: PopupQueue): void {
  follow(
    'PopupStore.askOpenQuestion',
    () => mayAsk(popups),
    isTime => isTime && popups.showPopup(question()!),
    { delay: kUntilAsked },
  );
  // The next launch shows home only below the question. A sign-out is no answer.
  follow(
    'PopupStore.noteQuestion',
    () => (DependencyContainer.get(DomainStoreTypes.Login).isLoggedInToHubix ? openQuestion.get().isOpen() : undefined),
    isOpen => isOpen !== undefined && DependencyContainer.get(kHeldRoomStore).noteQuestion(isOpen),
  );
  reaction(isAnswerDue, isDue => !isDue && popups.checkAndProcessQueue(), { name: 'PopupStore.isAnswerDue' });
}
