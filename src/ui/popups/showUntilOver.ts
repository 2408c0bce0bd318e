import { when } from 'mobx';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';

/** Settles once a dialog has been on screen and none is left. One that is there already counts. */
async function dialogsCameAndWent(): Promise<void> {
  const dialogUIStore = DependencyContainer.get(ScreenStoreTypes.Dialog);
  await when(() => dialogUIStore.isShowingDialog);
  await when(() => !dialogUIStore.isShowingDialog);
}

/**
 * Puts a popup up and settles when it is over, by itself or by the given promise. Fails when one of them fails. Where `show`
 * finds that nothing is to come up, it answers false.
 */
export function showUntilOver(show: () => unknown, over?: Promise<unknown>): Promise<unknown> {
  return new Promise((resolve, reject) => {
    // No failure may leave the popup waiting for its end.
    Promise.resolve(show()).then(answer => answer === false && resolve(false), reject);
    (over ?? dialogsCameAndWent()).then(resolve, reject);
  });
}
