import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import type { CatchUp } from '@/core/life-cycle/CatchUp';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import type { Told } from '@/core/life-cycle/Told';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { comesTrue } from '@/core/utils/comesTrue';
import { showErrorDialog } from '../dialog/error/showErrorDialog';
import { hasGoneOn } from '../loading/hasLeft';
import { LoadingSpinnerDialog } from '../loading/LoadingSpinnerDialog';

const kPatience = 10 * kSecondInMillis;

/**
 * Keeps the player from everything else meanwhile, for ten seconds at most, and not without a network. Answers whether they
 * have waited, though it may still be unknown by then. `ask` ends the wait, too.
 */
export async function spinWhile(isUnknown: () => boolean, ask?: () => Promise<unknown>): Promise<boolean> {
  if (!DependencyContainer.get(DomainStoreTypes.Connectivity).isOnline) return true;
  const isSamePlayer = samePlayer();
  const spinner = DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => <LoadingSpinnerDialog />);
  const waits = [comesTrue(() => !isUnknown(), kPatience), spinner.whenDismissed, ...(ask ? [ask()] : [])];
  await Promise.race(waits);
  const hasWaited = isSamePlayer() && !hasGoneOn(spinner);
  await spinner.dismiss();
  return hasWaited;
}

/**
 * For a press or a link that needs what the server has to tell first. Answers whether all of it is known, for the player
 * who has waited, and says so where it can't be found out.
 */
export const whenTold = (...answers: readonly Told<unknown>[]): Promise<boolean> =>
  whenKnown(
    () => answers.some(({ isKnown }) => !isKnown),
    () => Promise.all(answers.map(answer => answer.findNow())),
  );

/** The same for what follows from several answers. */
export async function whenKnown(isUnknown: () => boolean, ask?: () => Promise<unknown>): Promise<boolean> {
  if (!isUnknown()) return true;
  const hasWaited = await spinWhile(isUnknown, ask);
  if (hasWaited && isUnknown()) await showErrorDialog({ loggingTag: 'whenKnown' });
  return hasWaited && !isUnknown();
}

/**
 * For a press that pays for what there is once: another device may have paid for it while this one slept. Nobody waits who
 * has been here for some seconds. Look again afterwards whether it is still to be had; what can't be found out in time stands
 * as it was. Answers whether the player still wants to go on.
 */
export async function whenCaughtUp(...stores: readonly { readonly catchUp: CatchUp }[]): Promise<boolean> {
  const due = stores.map(({ catchUp }) => catchUp).filter(({ isDue }) => isDue);
  if (due.length === 0) return true;
  const find = () => Promise.all(due.map(each => each.find()));
  const hasWaited = await spinWhile(() => due.some(({ isDue }) => isDue), find);
  // The next press would wait as long.
  if (hasWaited && DependencyContainer.get(DomainStoreTypes.Connectivity).isOnline) for (const each of due) each.note();
  return hasWaited;
}

/**
 * For a link to something that a list of the server holds. It may have started the app, or be the first to tell of what is
 * new: the server is asked. Answers whether it is certain by now that it is there, or that it is not.
 */
export function whenListed(list: Told<unknown>, isThere: () => boolean): Promise<boolean> {
  let isCertain = false;
  const ask = async () => {
    const asked = list.isKnown ? list.refresh() : list.findNow();
    // Experiments decide which features there are.
    await Promise.all([asked, DependencyContainer.get(DomainStoreTypes.Optimization).whenAvailableFromNetwork]);
    isCertain = !list.isDue;
  };
  return whenKnown(() => !isThere() && !isCertain, ask);
}
