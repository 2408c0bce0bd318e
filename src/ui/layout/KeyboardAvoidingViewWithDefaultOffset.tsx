import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { KeyboardAvoidingView, type KeyboardAvoidingViewProps } from 'react-native';
import { nativeModule } from '@/core/native/nativeModule';
import { useMountEffect } from '../hooks/useMountEffect';
import { bannerAdHeight } from './bannerAdHeight';

const kUsualStatusBarHeight = 20;

interface StatusBarManager {
  getHeight(answer: (measures: { height: number }) => void): void;
  HEIGHT: number;
}

function useStatusBarHeight(): number {
  const [height, setHeight] = useState(kUsualStatusBarHeight);
  useMountEffect(() => {
    const take = (answer = 0) => answer !== 0 && setHeight(answer);
    const statusBar = nativeModule<StatusBarManager>('StatusBarManager');
    if (statusBar?.getHeight) statusBar.getHeight(measures => take(measures.height));
    else take(statusBar?.HEIGHT);
  });
  return height;
}

/** Keeps its content above the keyboard, whatever the banner ad and the status bar take of the screen. */
export const KeyboardAvoidingViewWithDefaultOffset = observer(function KeyboardAvoidingViewWithDefaultOffset({
  keyboardVerticalOffset = 0,
  ...props
}: KeyboardAvoidingViewProps) {
  const statusBarHeight = useStatusBarHeight();
  const offset = keyboardVerticalOffset + bannerAdHeight() + statusBarHeight;
  return <KeyboardAvoidingView {...props} keyboardVerticalOffset={offset} />;
});
