import { observable } from 'mobx';
import type { PopupContentKey } from './PopupContentKey';

/** Puts a first-use popup up. */
export interface ShowPopup {
  (): unknown;
  /** The popup belongs to the board. */
  readonly debugIsGameboardPopup?: boolean;
}

/** What a feature says of a first-use popup of its own. */
export interface PopupContent {
  /** Whether the popup may show now. Without it, always. */
  readonly shouldShow?: () => Promise<boolean>;
  readonly show: ShowPopup;
}

const registered = observable.map<PopupContentKey, PopupContent>([], { deep: false });

export const popupContents = {
  /** Called where the feature begins: until then the catalogue answers that its popups are not to show now. */
  register(contents: Readonly<Partial<Record<PopupContentKey, PopupContent>>>): void {
    for (const [key, content] of Object.entries(contents) as [PopupContentKey, PopupContent][]) {
      if (registered.has(key)) throw new Error(`The popup ${key} has two contents`);
      registered.set(key, content);
    }
  },
  /** Observable. */
  find: (key: PopupContentKey): PopupContent | undefined => registered.get(key),
};
