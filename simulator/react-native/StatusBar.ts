import { useEffect } from 'react';

type BarStyle = 'default' | 'light-content' | 'dark-content';
type StatusBarProps = { readonly barStyle?: BarStyle; readonly hidden?: boolean };

const page = globalThis.document?.documentElement;

/** Says how the device's bars are drawn over the app; the one mounted last decides. */
export function StatusBar({ barStyle, hidden }: StatusBarProps): null {
  useEffect(() => {
    if (barStyle) StatusBar.setBarStyle(barStyle);
    if (hidden !== undefined) StatusBar.setHidden(hidden);
  }, [barStyle, hidden]);
  return null;
}

StatusBar.setBarStyle = (style: BarStyle): void => page?.setAttribute('data-bar-style', style);
StatusBar.setHidden = (hidden: boolean): void => void page?.toggleAttribute('data-bar-hidden', hidden);
StatusBar.setBackgroundColor = (): void => {};
StatusBar.setTranslucent = (): void => {};
StatusBar.setNetworkActivityIndicatorVisible = (): void => {};
