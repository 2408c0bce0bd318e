import { keyedRegistry } from '@/core/slots/keyedRegistry';
import { reportUnshown } from '@/core/slots/reportUnshown';
import type { PopupGroup } from '../PopupGroup';
import { hasMoment } from './builtInConfigs';
import type { PopupContentKey } from './PopupContentKey';

/** Puts a first-use popup up. */
export interface ShowPopup {
  (): unknown;
  /** The popup belongs to the board. */
  readonly debugIsGameboardPopup?: boolean;
}

/** What a feature says of a first-use popup of its own. */
export interface PopupContent {
  /** News and requests come only as often as among the scheduled popups. */
  readonly group: PopupGroup;
  /** Whether the popup may show now. Without it, always. */
  readonly shouldShow?: () => Promise<boolean>;
  readonly show: ShowPopup;
}

const contents = keyedRegistry<PopupContentKey, PopupContent>('popupContents');

/** Until a feature registers its popups, the catalogue answers that they are not to show now. */
export const popupContents = {
  ...contents,
  register(entries: Parameters<typeof contents.register>[0]): void {
    contents.register(entries);
    for (const key of Object.keys(entries) as PopupContentKey[]) {
      if (!hasMoment(key)) reportUnshown(key, 'No moment of `first-use/builtInConfigs.ts` brings it');
    }
  },
};
