import { useState } from 'react';
import { ScreenSize } from '@/core/device/ScreenSize';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { kCloseButtonMargin } from '../dialog/dialogConstants';
import { DialogBackButtonHandler } from '../dialog/standard/DialogBackButtonHandler';
import { DialogCloseButton } from '../dialog/standard/DialogCloseButton';
import { DialogTheme } from '../dialog/standard/DialogTheme';
import { useDialogController } from '../dialog/stack/DialogContext';
import { useMountEffect } from '../hooks/useMountEffect';
import { kLeft } from './hasLeft';

/** After this time players can leave a server that does not answer. */
const kPatience = 10 * kSecondInMillis;

/** The X of a dialog that has nothing but a spinner. */
export const WayOut = ({ onPress }: { onPress: () => void }) => (
  <>
    <DialogCloseButton
      onPress={onPress}
      dialogTheme={DialogTheme.Dark}
      style={{ top: ScreenSize.topBarHeight() + kCloseButtonMargin }}
    />
    <DialogBackButtonHandler onPress={onPress} />
  </>
);

interface LateWayOutProps {
  /** For a screen. Behind a dialog the work goes on without the player: code that waits for it asks `hasLeft`. */
  onLeave?: () => void;
}

/** A button that comes after a while. */
export function LateWayOut({ onLeave }: LateWayOutProps) {
  const controller = useDialogController();
  const [isOpen, setOpen] = useState(false);
  useMountEffect(() => {
    const timer = setTimeout(() => setOpen(true), kPatience);
    return () => clearTimeout(timer);
  });
  const leave = onLeave ?? (controller && (() => controller.setResult(kLeft)));
  return isOpen && leave ? <WayOut onPress={leave} /> : null;
}
