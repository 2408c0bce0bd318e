import { createContext } from 'react';
import type { PopupContentKey } from '@/ui/popups/first-use/PopupContentKey';
import type { PopupTriggerKey } from '@/ui/popups/first-use/PopupTriggerKey';
import type { GameboardShouldShowPopupsStatus } from './useGameboardShouldShowPopups';

/** What all views of the debugger share. */
interface DebugPopupEventsContextValue {
  /** Milliseconds of the server's clock, by which showings are recorded. */
  readonly currentTime: number;
  readonly triggers: readonly PopupTriggerKey[];
  readonly popups: readonly PopupContentKey[];
  /** Those that their features want now. */
  readonly rnShouldShowPopups: readonly PopupContentKey[];
  readonly gameboardShouldShowPopupsStatus: GameboardShouldShowPopupsStatus;
  readonly onTriggerSelected: (trigger: PopupTriggerKey) => void;
  readonly onPopupSelected: (popup: PopupContentKey) => void;
}

export const DebugPopupEventsContext = createContext<DebugPopupEventsContextValue>({
  currentTime: 0,
  triggers: [],
  popups: [],
  rnShouldShowPopups: [],
  gameboardShouldShowPopupsStatus: { popupsToShow: [], status: 'unavailable' },
  onTriggerSelected: () => {},
  onPopupSelected: () => {},
});
