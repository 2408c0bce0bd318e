import type { ReactNode } from 'react';
import { KeyboardAvoidingView, StyleSheet, View } from 'react-native';
import { isAndroid } from '@/core/build/isAndroid';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { setSoftInputMode, SoftInputModes } from '../animation/SoftInputModes';
import { useMountEffect } from '../hooks/useMountEffect';

interface DialogAboveKeyboardProps {
  /** On a tablet the dialog has the whole screen while the player does not. */
  readonly isTyping?: boolean;
  readonly children: ReactNode;
}

/** Keeps a dialog in sight while the player types in it. */
export function DialogAboveKeyboard({ isTyping = true, children }: DialogAboveKeyboardProps) {
  useMountEffect(() => {
    if (isAndroid()) setSoftInputMode(SoftInputModes.AdjustResize);
  });
  if (DeviceInfoService.usesTabletUI())
    return <View style={[styles.screen, isTyping && styles.aboveKeyboard]}>{children}</View>;
  return (
    <KeyboardAvoidingView behavior="padding" enabled={!isAndroid()} style={styles.screen}>
      {children}
    </KeyboardAvoidingView>
  );
}

/** A tablet's keyboard lies over the window. */
const kTabletKeyboardHeight = 352;

const styles = StyleSheet.create({
  screen: { flex: 1, width: '100%', pointerEvents: 'box-none' },
  aboveKeyboard: { marginBottom: kTabletKeyboardHeight },
});
