import type { HostInstance } from 'react-native';
import { kGuildsCoin } from '@/core/catalogue/productIds';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { TimeUtils } from '@/core/time/TimeUtils';
import { kDefaultDialogAnimationInDuration } from '@/ui/dialog/dialogConstants';
import { InventoryBarType } from '@/ui/dialog/DialogInventoryBar';
import { BlockerType } from '@/ui/dialog/stack/DialogRequestParams';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import { flyIntoInventoryBar } from '@/ui/rewards/flyIntoInventoryBar';

interface GuildCoinsEarnedDooberOverlayProps {
  /** The picture that the coins leave from. */
  imageRef: HostInstance | null;
  onAnimationFinished?: () => unknown;
}

/** The number of coins that fly, whatever the player has been given. */
const kCoins = 10;

/** Flies club coins to where they are counted. Nothing else is on the screen for it. */
export function GuildCoinsEarnedDooberOverlay({ imageRef, onAnimationFinished }: GuildCoinsEarnedDooberOverlayProps) {
  const controller = useDialogController();
  const fly = async () => {
    await TimeUtils.sleep(kDefaultDialogAnimationInDuration);
    await flyIntoInventoryBar({ productId: kGuildsCoin, quantity: kCoins, componentRef: imageRef });
    onAnimationFinished?.();
    await controller?.dismiss();
  };
  useMountEffect(() => void fly());
  return (
    <StandardOverlay forceFlow inventoryBarType={InventoryBarType.GuildsCoinsOnly} backgroundGradientProps={clear} />
  );
}

/** The picture that they leave from stays in sight. */
const clear = { colors: ['#00000000', '#00000000'] };

export const showCoinFlight = (imageRef: HostInstance | null): Promise<void> =>
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => <GuildCoinsEarnedDooberOverlay imageRef={imageRef} />, {
    blockerType: BlockerType.None,
  }).whenDismissed;
