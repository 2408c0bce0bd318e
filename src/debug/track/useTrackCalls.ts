/*
 * Hands the analytics ledger to the debug screens and has them render again on a timer, which is
 * how new records come into view. The timer lives as long as the component that uses the hook.
 */
import { useEffect } from 'react';
import type { StampedRecord } from '@/core/analytics/CountRecord';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { useDebugForceUpdate } from '@/ui/hooks/useDebugForceUpdate';

/** The latest analytics records, newest first. Nobody observes them: they are read again every second. */
export function useTrackCalls(): readonly StampedRecord[] {
  const forceUpdate = useDebugForceUpdate();
  useEffect(() => {
    const timer = setInterval(forceUpdate, kSecondInMillis);
    return () => clearInterval(timer);
  }, [forceUpdate]);
  return DependencyContainer.get(DomainStoreTypes.Analytics).trackCallsLedger;
}

/**
 * The stamp counts seconds while Date takes milliseconds, hence the multiplication. The British
 * locale gives a 24-hour clock, such as 15:04:05.
 */
export const timeOf = ({ clientDeviceTs }: StampedRecord): string =>
  new Date(clientDeviceTs * kSecondInMillis).toLocaleTimeString('en-GB');
