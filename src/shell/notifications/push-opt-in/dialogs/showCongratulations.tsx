import type { ContentSurfacingController } from '@/ui/dialog/stack/ContentSurfacingController';
import type { IDialogUIStore } from '@/ui/dialog/stack/DialogUIStore';
import { IncentivizedNotificationCongratulationsDialog } from './IncentivizedNotificationCongratulationsDialog';

export const showCongratulations = (
  dialogUIStore: IDialogUIStore,
  coinsGranted: number,
  onShow: (coinsGranted: number) => unknown,
): ContentSurfacingController =>
  dialogUIStore.show(() => (
    <IncentivizedNotificationCongratulationsDialog coinsGranted={coinsGranted} onShow={onShow} />
  ));
