import { type RefObject, useEffect, useRef } from 'react';
import { AccessibilityInfo, type HostInstance, View, type ViewProps } from 'react-native';
import { lastPress } from './lastPress';

/**
 * Holds what something else can lie over, which takes its touches: while it is covered, those who hear the screen must not
 * press there either. `aria-modal` tells only iPhones. Afterwards they go on at what they had pressed: devices do not tell
 * where a reader stands.
 */
export const Reachable = ({ isCovered, ...props }: ViewProps & { isCovered: boolean }) => {
  const pressed = useRef<RefObject<HostInstance | null>>(undefined);
  useEffect(() => {
    if (isCovered) {
      pressed.current = lastPress.view;
    } else if (pressed.current?.current) {
      // The button that has closed the dialog is gone with it: the next dialog leads back here, too.
      lastPress.view = pressed.current;
      AccessibilityInfo.sendAccessibilityEvent(pressed.current.current, 'focus');
    }
  }, [isCovered]);
  return <View collapsable={false} aria-hidden={isCovered} {...props} />;
};
