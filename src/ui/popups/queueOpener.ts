import { when } from 'mobx';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import { PopupType } from './PopupType';
import type { QueuedPopup } from './QueuedPopup';

/** What loads for longer will not come any more. */
const kLoadingTimeout = 30 * kSecondInMillis;
/** What has loaded, and has put nothing up by then, has nothing to show. */
const kOpeningTimeout = 5 * kSecondInMillis;

const popupStore = () => DependencyContainer.get(ScreenStoreTypes.Popup);

export const hasContentAbove = () =>
  DependencyContainer.get(ScreenStoreTypes.Dialog).isShowingDialog || popupStore().isNativeShowingPopup.value;

async function whenScreenIsFreeAgain(opened: Promise<unknown>): Promise<void> {
  const isUp = when(hasContentAbove);
  await Promise.race([isUp, promiseWithTimeout(opened, kLoadingTimeout)]);
  await promiseWithTimeout(isUp, kOpeningTimeout);
  await when(() => !hasContentAbove());
}

/** An opener that has nothing to show is over at once: the next popup may wait for a moment that passes. */
const openUntilOver = (open: Opener['open']): Promise<void> =>
  new Promise((resolve, reject) => {
    const opened = Promise.resolve(open());
    opened.then(answer => answer === false && resolve(), reject);
    void whenScreenIsFreeAgain(opened).then(resolve);
  });

interface Opener extends Pick<QueuedPopup, 'group' | 'allowOtherPopups'> {
  readonly uniqueKey: string;
  readonly passes: string;
  /** Puts something up, or queues a popup that does. Answers false where there is nothing to show. */
  readonly open: () => unknown;
  /** No suppression holds it. */
  readonly isForced?: boolean;
}

/** Opens something in its turn among the popups. It is over when the screen is free again. */
export const queueOpener = ({ open, isForced = false, ...popup }: Opener): void =>
  popupStore().queuePopups(
    [
      {
        ...popup,
        type: PopupType.Dynamic,
        canShowNext: true,
        config: null,
        show: () => openUntilOver(open),
      },
    ],
    true,
    isForced,
  );
