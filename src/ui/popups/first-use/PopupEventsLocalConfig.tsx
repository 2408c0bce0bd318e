import { GameboardEvents, type RNGameboardBridge } from '@/core/bridge/RNGameboardBridge';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { nativeModule } from '@/core/native/nativeModule';
import { isPopupWanted } from '../isPopupWanted';
import { openRewardDrawer } from '../openRewardDrawer';
import { PopupGroup } from '../PopupGroup';
import { PopupContentKey } from './PopupContentKey';
import { popupContents, type PopupContent, type ShowPopup } from './popupContents';

const notNow: PopupContent = { group: PopupGroup.Owed, shouldShow: async () => false, show: () => {} };

/** The catalogue of first-use popups: whether each may show now, and how to show it. */
export class PopupEventsLocalConfig {
  /** Those that may show now, in the order given. All are asked at the same time. */
  static async getPopupsToShow(keys: readonly PopupContentKey[], shouldLogMissing = true): Promise<PopupContentKey[]> {
    const answers = await Promise.all(keys.map(key => this.mayShow(key, shouldLogMissing)));
    return keys.filter((_, index) => answers[index]);
  }

  static showPopup(key: PopupContentKey): unknown {
    return this.debugGetPopupConfig(key)?.show();
  }

  /** How to show a popup of the board. Without `showLocally` the native board draws it. */
  static showGameboardPopup(popupKey: PopupContentKey, showLocally?: () => unknown): ShowPopup {
    const show = () => {
      if (!DependencyContainer.get(ServiceTypes.Navigation).isOnGameboard) return reportNoGameboard(popupKey);
      if (showLocally) return showLocally();
      const board = nativeModule<RNGameboardBridge>('RNGameboardBridge');
      return board?.call?.(GameboardEvents.PopupEventShowPopup, JSON.stringify({ popupKey }));
    };
    return Object.assign(show, { debugIsGameboardPopup: true });
  }

  static createDrawerAutoPopupShow(): ShowPopup {
    return openRewardDrawer;
  }

  /** Nothing for a popup that this version of the app does not know. */
  static debugGetPopupConfig(key: PopupContentKey): PopupContent | undefined {
    return popupContents.find(key) ?? (key in PopupContentKey ? notNow : undefined);
  }

  private static async mayShow(key: PopupContentKey, shouldLogMissing: boolean): Promise<boolean> {
    const content = this.debugGetPopupConfig(key);
    if (content) return isPopupWanted(content);
    if (shouldLogMissing) {
      const loggingService = DependencyContainer.get(ServiceTypes.Logging);
      loggingService.error('PopupEventsLocalConfig.shouldShowPopups', `missing config for ${key}`);
    }
    return false;
  }
}

export const belongsToBoard = (key: PopupContentKey): boolean =>
  Boolean(PopupEventsLocalConfig.debugGetPopupConfig(key)?.show.debugIsGameboardPopup);

/** The board's popups mean nothing elsewhere: developers are told at once. */
async function reportNoGameboard(key: PopupContentKey): Promise<void> {
  const loggingTag = 'PopupEventsLocalConfig.showGameboardPopup';
  const text = `Tried to show ${key} outside of a gameboard context`;
  if (!DependencyContainer.find(DomainStoreTypes.Debug)?.supportsDebugMenu) {
    return DependencyContainer.get(ServiceTypes.Logging).error(loggingTag, text);
  }
  const { ErrorDialog } = await import('../../dialog/error/ErrorDialog');
  const message = `${loggingTag} error showing ${key}`;
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
    <ErrorDialog loggingTag={loggingTag} debugMessage={text} message={message} />
  ));
}
