import { when } from 'mobx';
import { nativeModule } from '@/core/native/nativeModule';
import { TimeUtils } from '@/core/time/TimeUtils';
import { comesTrue } from '@/core/utils/comesTrue';
import type { ContentSurfacingController } from '@/ui/dialog/stack/ContentSurfacingController';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import type { DebugMenuStores } from '../DebugMenuStores';
import { type DebugDialog, type DelegatedDebugDialog, showDebugDialog } from './debugDialogs';
import type { RNAppBridgeForDebugging } from './RNAppBridgeForDebugging';

/** Milliseconds until everything in a dialog has come to rest, and until one that never appears is given up. */
const kRestingTime = 2500;
const kPatience = 10_000;

const takeScreenshot = async (): Promise<void> => {
  await TimeUtils.sleep(kRestingTime);
  await nativeModule<RNAppBridgeForDebugging>('RNAppBridge')?.writeScreenshotToCameraRoll?.();
};

/** Shows every dialog for a moment and puts a picture of it among the device's photos. */
export async function takeScreenshots(
  { dialogUIStore, loggingService }: DebugMenuStores,
  dialogs: readonly DebugDialog[],
  delegatedDialogs: readonly DelegatedDebugDialog[],
): Promise<void> {
  if (!(await askWhetherReady(dialogUIStore))) return;
  for (const dialog of dialogs) {
    let controller: ContentSurfacingController | undefined;
    try {
      controller = await showDebugDialog(dialog);
      await when(() => controller!.isActive, { timeout: kPatience });
      await takeScreenshot();
      await controller.dismiss();
    } catch {
      loggingService.info(`Unable to screenshot dialog ${dialog.name}`);
      controller?.forceDismiss();
    }
  }
  for (const { show } of delegatedDialogs) {
    void show();
    do {
      await takeScreenshot();
      await dialogUIStore.dismissAll();
    } while (await isFollowedByAnother(dialogUIStore));
  }
}

/** A box that has closed, for instance, by the celebration of what was in it. */
const isFollowedByAnother = (dialogUIStore: DebugMenuStores['dialogUIStore']): Promise<boolean> =>
  comesTrue(() => dialogUIStore.isShowingDialog, kRestingTime);

async function askWhetherReady(dialogUIStore: DebugMenuStores['dialogUIStore']): Promise<boolean> {
  const controller = dialogUIStore.show<boolean>(() => (
    <StandardDialog
      title="Ready?"
      message="This will take a few minutes. Are you sure?"
      buttonText="Yes"
      onPress={() => controller.setResult(true)}
      secondaryButtonText="No"
    />
  ));
  await controller.whenDismissed;
  return controller.result === true;
}
