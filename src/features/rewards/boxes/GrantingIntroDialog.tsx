/*
 * Shows a title and subtitle over the rewards overlay until a timer runs out or the player taps,
 * whichever comes first. Both ways go through the same leave function, and the timer handle in the
 * ref also tells whether the dialog may still leave, so the second of the two finds nothing to do.
 */
import { type ReactNode, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { RewardsTitle } from './pages/RewardsTitle';
import { RewardsOverlay } from './RewardsOverlay';

interface GrantingIntroDialogProps {
  title: string;
  subtitle: string;
  renderBrand?: (() => ReactNode) | undefined;
  /** In place of closing the dialog. */
  onDismiss?: (() => unknown) | undefined;
}

const kShown = 4000;

/** Why rewards come. It goes by itself, or with a tap. */
export const GrantingIntroDialog = ({ title, subtitle, renderBrand, onDismiss }: GrantingIntroDialogProps) => {
  const controller = useDialogController();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const leave = () => {
    // An undefined handle means that the dialog has left already or is unmounted. Without this
    // check a second tap would call onDismiss or dismiss again.
    if (timer.current === undefined) return;
    clearTimeout(timer.current);
    timer.current = undefined;
    if (onDismiss) onDismiss();
    else void controller?.dismiss();
  };
  useMountEffect(() => {
    timer.current = setTimeout(leave, kShown);
    return () => {
      clearTimeout(timer.current);
      timer.current = undefined;
    };
  });
  return (
    <RewardsOverlay onTap={leave}>
      <View style={styles.page}>
        <RewardsTitle title={title} subtitle={subtitle} renderBrand={renderBrand} />
      </View>
    </RewardsOverlay>
  );
};

const styles = StyleSheet.create({ page: { flex: 1, justifyContent: 'center', paddingBottom: '30%' } });
