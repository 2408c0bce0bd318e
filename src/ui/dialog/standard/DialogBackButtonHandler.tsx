import { useHardwareBack } from '../../platform/BackButtonInterceptor';
import { usePressThenDismiss } from './usePressThenDismiss';

interface DialogBackButtonHandlerProps {
  /** The dialog is left through its own buttons only. */
  forceFlow?: boolean;
  /** Runs before the dialog closes. */
  onPress?: () => unknown;
}

/** Lets the hardware back button do what a dialog's close button does. */
export const DialogBackButtonHandler = ({ forceFlow = false, onPress }: DialogBackButtonHandlerProps) => {
  const press = usePressThenDismiss(onPress);
  useHardwareBack(() => {
    if (!forceFlow) press();
    return true;
  });
  return null;
};
