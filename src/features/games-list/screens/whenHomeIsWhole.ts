import { computed } from 'mobx';
import { DependencyContainer, DomainStoreTypes, follow, ScreenStoreTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { comesTrue } from '@/core/utils/comesTrue';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import { kHeldRoomStore } from '@/ui/layout/HeldRoomStore';
import { openQuestion } from '@/ui/popups/openQuestion';
import { shownHeadsUpCard } from '../models/shownHeadsUpCard';

/** Home is whole when nothing new has come to stand on it for this long, in milliseconds. */
const kQuiet = 400;
const kPatience = 3 * kSecondInMillis;
/** In milliseconds, for the servers to tell whether the player still has something to answer. */
const kQuestionPatience = 10 * kSecondInMillis;

/** What stands on home, from top to bottom. */
const outline = computed(() => {
  const { sections } = DependencyContainer.get(ScreenStoreTypes.GameList);
  return [shownHeadsUpCard()?.rank, ...sections.map(({ type }) => type)].join();
});

const whenQuiet = (): Promise<void> =>
  new Promise(resolve => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const stop = follow(
      'whenHomeIsWhole',
      () => outline.get(),
      () => {
        clearTimeout(timer);
        timer = setTimeout(() => {
          stop();
          resolve();
        }, kQuiet);
      },
    );
  });

/** Who may not play yet sees home only below the question that keeps them out. */
const isQuestionSettled = (): boolean =>
  openQuestion.get().isOpen() === false ||
  DependencyContainer.get(ScreenStoreTypes.Dialog).dialogsOnScreen.some(({ isActive }) => isActive);

/**
 * Later launches know what stood on home and keep its room. The first one, also of the next player, waits a moment for all
 * features, so that nothing moves once the player sees home.
 */
export async function whenHomeIsWhole(): Promise<void> {
  const heldRooms = DependencyContainer.get(kHeldRoomStore);
  const { isFirst, isQuestionOpen } = heldRooms;
  if (!isFirst && !isQuestionOpen) return;
  await DependencyContainer.get(DomainStoreTypes.AppLifeCycle).whenColdLaunched;
  if (isFirst) await promiseWithTimeout(whenQuiet(), kPatience);
  heldRooms.isFirst = false;
  if (isQuestionOpen) await comesTrue(isQuestionSettled, kQuestionPatience);
}
