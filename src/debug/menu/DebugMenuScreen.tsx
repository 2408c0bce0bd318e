/*
 * Has the debug store build its sections once on mount, and draws the list only when they are
 * ready. The list gets no data here, so it takes the sections from the store.
 */
import { useState } from 'react';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { ScreenBackground } from '@/ui/layout/ScreenBackground';
import { DebugMenuList } from './DebugMenuList';

/** The developers' menu. Its sections are built anew whenever it is opened. */
export default function DebugMenuScreen() {
  const store = DependencyContainer.get(ScreenStoreTypes.Debug);
  const [isBuilt, setBuilt] = useState(false);
  useMountEffect(() => void store.buildSections().then(() => setBuilt(true)));
  return <ScreenBackground forceInset={{ bottom: 'always' }}>{isBuilt && <DebugMenuList />}</ScreenBackground>;
}
