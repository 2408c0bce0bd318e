import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { useMountEffect } from '@/ui/hooks/useMountEffect';

/** The longest takes half of it. Animations of an app in the background never end. */
const kPatience = 20 * kSecondInMillis;

/** Plays a moment and closes its dialog, also where something goes wrong: callers wait for that. */
export function usePlayedOnce(play: () => Promise<unknown>): void {
  const controller = useDialogController();
  useMountEffect(() => {
    const logFailure = (error: unknown) => DependencyContainer.get(ServiceTypes.Logging).error('PuzzleMoment', error);
    void promiseWithTimeout(play().catch(logFailure), kPatience).then(() => controller?.dismiss());
  });
}

/** In the middle of the board. */
export const Moment = ({ children }: { readonly children: ReactNode }) => (
  <View style={styles.whole}>
    <View style={styles.band}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  whole: { width: '100%', height: '100%', justifyContent: 'center', paddingBottom: 60 },
  band: { alignSelf: 'center', width: '94%', maxWidth: 376 },
});
