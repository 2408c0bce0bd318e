import { useState } from 'react';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import type { UpgradeTooltipProps } from './UpgradeTooltipProps';

/** Buys, and then closes the tooltip, whose result says whether the player has the upgrade. */
export function usePurchase(onBuyPressed: UpgradeTooltipProps['onBuyPressed'], onBought?: () => void) {
  const dialogController = useDialogController();
  const [isBusy, setIsBusy] = useState(false);
  const pay = async () => {
    const hasBought = await onBuyPressed();
    if (hasBought) onBought?.();
    void dialogController?.dismiss(hasBought);
  };
  const buy = (): void => {
    setIsBusy(true);
    void pay();
  };
  return { isBusy, buy };
}
