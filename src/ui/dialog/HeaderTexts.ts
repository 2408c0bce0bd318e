import type { ReactNode } from 'react';
import type { TextProps } from 'react-native';

/** What stands at the top of dialogs and overlays, from above to below. */
export interface HeaderTexts {
  subtitle?: ReactNode;
  subtitleProps?: TextProps;
  title?: ReactNode;
  titleProps?: TextProps;
  subtext?: ReactNode;
  subtextProps?: TextProps;
}
