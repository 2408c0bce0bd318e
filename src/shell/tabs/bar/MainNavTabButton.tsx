import type { ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import type { NavigationRouteName } from '../../navigation/NavigationRouteName';
import { RaisedTab } from './RaisedTab';
import { TabBarIcon } from './TabBarIcon';
import { tabIcon } from './tabIcons';

interface MainNavTabButtonProps {
  routeName: NavigationRouteName;
  focused: boolean;
  /** For editions whose tabs rise. */
  style?: StyleProp<ViewStyle>;
  /** Lies over the icon, as a badge does. */
  children?: ReactNode;
}

/** A tab's picture, drawn and moved as the edition has it. */
export function MainNavTabButton({ routeName, focused, style, children }: MainNavTabButtonProps) {
  const content = (
    <>
      <TabBarIcon focused={focused} {...tabIcon(routeName)} />
      {children}
    </>
  );
  if (!SkuUtils.shouldUseRoundedTabButtons()) return <View collapsable={false}>{content}</View>;
  return (
    <RaisedTab focused={focused} style={style}>
      {content}
    </RaisedTab>
  );
}
