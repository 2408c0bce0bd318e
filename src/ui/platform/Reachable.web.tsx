import { useLayoutEffect, useRef } from 'react';
import { type HostInstance, View, type ViewProps } from 'react-native';

/** In a browser the keyboard must not press what is covered either. */
export const Reachable = ({ isCovered, ...props }: ViewProps & { isCovered: boolean }) => {
  const view = useRef<HostInstance>(null);
  useLayoutEffect(() => {
    (view.current as unknown as HTMLElement).toggleAttribute('inert', isCovered);
  }, [isCovered]);
  return <View ref={view} aria-hidden={isCovered} {...props} />;
};
