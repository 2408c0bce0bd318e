import { useRef } from 'react';
import { View, type HostInstance } from 'react-native';
import { useEventListener } from '@/ui/hooks/useEventListener';
import type { RegisteredSection, ViewRequest } from '../slots';

/** The one cell of a feature's section. */
export function OnlyCell({ section: { Cell, viewRequest } }: { section: RegisteredSection }) {
  const view = useRef<HostInstance>(null);
  useEventListener(viewRequest, ({ refCallback }: ViewRequest) => refCallback(view.current));
  return (
    <View ref={view} collapsable={false}>
      <Cell index={0} />
    </View>
  );
}
