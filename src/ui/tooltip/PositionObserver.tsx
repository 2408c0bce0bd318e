/*
 * Reports where a single child is on the page, without adding a view of its own. The child's ref
 * hands the element to a watch, which measures it from the handle's start until its stop or the
 * unmount.
 */
import { cloneElement, type ReactElement, type Ref, useEffect, useImperativeHandle, useState } from 'react';
import type { HostInstance } from 'react-native';
import { assignRef } from '../hooks/assignRef';
import { useLatest } from '../hooks/useLatest';
import { type PositionListener, PositionWatch } from './PositionWatch';

export interface PositionObserverHandle {
  startObserving(): void;
  stopObserving(): void;
}

interface PositionObserverProps {
  /** Its `ref` must lead to a native view. */
  children: ReactElement<{ ref?: Ref<HostInstance> | undefined }>;
  /** Milliseconds; 50 unless given. */
  pollingInterval?: number;
  onPositionUpdated: PositionListener;
  ref?: Ref<PositionObserverHandle>;
}

/** Follows its only child over the screen, for as long as it is told to. */
export const PositionObserver = ({ children, pollingInterval, onPositionUpdated, ref }: PositionObserverProps) => {
  const [watch] = useState(() => new PositionWatch());
  // Read at each report, so a new callback takes effect without a restart.
  const latestListener = useLatest(onPositionUpdated);
  useEffect(() => () => watch.stop(), [watch]);
  useImperativeHandle(ref, () => ({
    // A running watch keeps its interval; a changed one counts from the next start.
    startObserving: () => watch.start(position => latestListener.current(position), pollingInterval),
    stopObserving: () => watch.stop(),
  }));
  const { ref: childRef } = children.props;
  return cloneElement(children, {
    // Cloning replaces the child's own ref, so the element is passed on to that as well.
    ref: (element: HostInstance | null) => {
      watch.observe(element);
      assignRef(childRef, element);
    },
  });
};
