import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import { dueDialogs, type DueCheck, type DueDialog, type DueDialogs } from '../slots';
import type { GameboardNotificationDialogType } from './GameboardNotificationDialogType';

/** The board waits no longer, whatever features do. */
const kPatience = 2 * kSecondInMillis;

type Asked = { readonly check: DueCheck; readonly shown: DueDialogs['show'] };

/**
 * The dialogs that features want to show now. It asks one feature after the other, and leaves out those that fail or
 * take too long. When the time is up, the rest still count if they answer at once.
 */
export async function findDueDialogs(isAfterMove: boolean): Promise<readonly DueDialog[]> {
  const end = Date.now() + kPatience;
  const due: DueDialog[] = [];
  for (const asked of checksFor(isAfterMove)) {
    due.push(...(await promiseWithTimeout(ask(asked), Math.max(0, end - Date.now()), [])));
  }
  return due;
}

function checksFor(isAfterMove: boolean): readonly Asked[] {
  const popupStore = DependencyContainer.get(ScreenStoreTypes.Popup);
  // One dialog after a move is enough.
  const isEnough = isAfterMove && popupStore.hasJustInterrupted;
  return dueDialogs
    .all()
    .flatMap(({ afterMove, otherwise, group, show: shown }) => {
      const check = isAfterMove ? afterMove : otherwise;
      const isWelcome = check && (check.isNoInterruption || !isEnough) && popupStore.mayInterrupt(group);
      return isWelcome ? [{ check, shown }] : [];
    })
    .toSorted((one, other) => one.check.place - other.check.place);
}

async function ask({ check, shown }: Asked): Promise<readonly DueDialog[]> {
  const keys = Object.keys(shown) as GameboardNotificationDialogType[];
  try {
    const answer = await check.isDue();
    if (typeof answer === 'object') return answer;
    return answer ? keys.map(key => ({ key })) : [];
  } catch (error) {
    DependencyContainer.get(ServiceTypes.Logging).error(`findDueDialogs ${keys.join()}`, error);
    return [];
  }
}
