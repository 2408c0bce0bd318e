import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import { LoadingSpinnerDialog } from '@/ui/loading/LoadingSpinnerDialog';

/** In milliseconds: what is over by then needs no spinner. */
const kUnnoticed = 300;

/** Keeps the player from going on with what is about to end. */
export async function spinWhile(work: Promise<void>): Promise<void> {
  const isOver = await promiseWithTimeout(
    work.then(() => true),
    kUnnoticed,
    false,
  );
  if (isOver) return;
  const spinner = DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => <LoadingSpinnerDialog />);
  try {
    await work;
  } finally {
    await spinner.dismiss();
  }
}
