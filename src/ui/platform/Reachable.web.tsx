import { useLayoutEffect, useRef } from 'react';
import { type HostInstance, View, type ViewProps } from 'react-native';

/** In a browser the keyboard must not press what is covered either. What had the focus gets it back. */
export const Reachable = ({ isCovered, ...props }: ViewProps & { isCovered: boolean }) => {
  const view = useRef<HostInstance>(null);
  const focused = useRef<HTMLElement>(null);
  useLayoutEffect(() => {
    const element = view.current as unknown as HTMLElement;
    const { activeElement } = document;
    if (isCovered) focused.current = element.contains(activeElement) ? (activeElement as HTMLElement) : null;
    element.toggleAttribute('inert', isCovered);
    if (!isCovered) focused.current?.focus({ preventScroll: true });
  }, [isCovered]);
  return <View ref={view} aria-hidden={isCovered} {...props} />;
};
