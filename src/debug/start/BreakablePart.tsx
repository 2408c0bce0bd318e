import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { loc } from '@/core/text/loc';
import { CapsuleButton } from '@/ui/controls/CapsuleButton';
import { ErrorBoundary } from '@/ui/errors/ErrorBoundary';
import { Card } from './Card';

/** Fails on demand, to show that everything around it goes on. */
export const BreakablePart = observer(function BreakablePart() {
  return (
    <Card title={loc('debug_start_error_title')} note={loc('debug_start_error_note')}>
      <View style={styles.place}>
        <ErrorBoundary name="StartPage">
          <Fuse />
        </ErrorBoundary>
      </View>
    </Card>
  );
});

const Fuse = observer(function Fuse() {
  const [isBroken, setIsBroken] = useState(false);
  if (isBroken) throw new Error('Broken by hand');
  return (
    <CapsuleButton title={loc('debug_start_error_button')} onPress={() => setIsBroken(true)} style={styles.button} />
  );
});

const styles = StyleSheet.create({
  place: { minHeight: 40 },
  button: { position: 'relative', alignSelf: 'flex-start', marginTop: 8 },
});
