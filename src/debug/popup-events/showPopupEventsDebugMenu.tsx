import { DependencyContainer, ScreenStoreTypes } from '@/core/container';

/** Opens the debugger of first-use popups, which loads on its first use. */
export async function showPopupEventsDebugMenu(): Promise<void> {
  const { DebugPopupEventsMenuViewDialog } = await import('./DebugPopupEventsMenuViewDialog');
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => <DebugPopupEventsMenuViewDialog />);
}
