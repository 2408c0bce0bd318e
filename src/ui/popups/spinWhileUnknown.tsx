import { when } from 'mobx';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { hasGoneOn } from '../loading/hasLeft';
import { LoadingSpinnerDialog } from '../loading/LoadingSpinnerDialog';

/** Keeps the player from everything else meanwhile. Answers whether they have waited. */
export async function spinWhile(isUnknown: () => boolean): Promise<boolean> {
  const isSamePlayer = samePlayer();
  const spinner = DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => <LoadingSpinnerDialog />);
  await Promise.race([when(() => !isUnknown()), spinner.whenDismissed]);
  const hasWaited = isSamePlayer() && !hasGoneOn(spinner);
  await spinner.dismiss();
  return hasWaited;
}
