import type { ComponentType } from 'react';

let OfflineGameList: ComponentType | undefined;

/** The games feature hands over the list of games that can be played without a network. */
export const registerOfflineGameList = (list: ComponentType): void => {
  OfflineGameList = list;
};

export const offlineGameList = (): ComponentType | undefined => OfflineGameList;
