import { GameboardEvents, type RNGameboardBridge } from '@/core/bridge/RNGameboardBridge';
import { noteOnDevice } from '../device/DeviceChannel';
import { languageNamed, lettersOf } from '../rules/letters';
import { dataCache, type CachedData } from './gameboard/dataCache';
import { answerPositions, appear, disappear } from './gameboard/room';
import { gameboard } from './gameboard/theBoard';
import { raise } from './RNAppBridge';

type Calls = { readonly [name: string]: ((details: never) => void) | undefined };

const calls: Calls = {
  [GameboardEvents.DataCacheUpdated](changes: CachedData) {
    noteOnDevice(`The board is told of ${Object.keys(changes).join(', ')}`, changes);
    dataCache.merge(changes);
  },
  [GameboardEvents.GetGameboardUIPositionProps]: ({ components }: { components: readonly never[] }) =>
    answerPositions(components),
  /** The board would show each of its popups while nothing else goes on. */
  [GameboardEvents.PopupEventShouldShowPopups]({
    popups,
    requestKey,
  }: {
    popups: readonly string[];
    requestKey: string;
  }) {
    const isFree = gameboard.now?.phase === 'resting' && !gameboard.isHeld;
    raise('SendShouldShowPopups', { requestKey, popupsToShow: isFree ? popups : [] });
  },
  [GameboardEvents.PopupEventShowPopup]: ({ popupKey }: { popupKey: string }) =>
    noteOnDevice(`The board shows its popup ${popupKey}`),
};

const gameboardBridge: RNGameboardBridge = {
  call(name, json) {
    const call = calls[name];
    if (call) call(JSON.parse(json) as never);
    else noteOnDevice(`The board is asked for ${name}`, json);
  },
  callback: (callbackId, text) => noteOnDevice(`The board has its answer to ${callbackId}`, text),
  onViewAppear: appear,
  onViewDisappear: disappear,
  cancelTouchesAndDisableBackButton: gameboard.cancelTouches,
  // The script's own screen takes the back button here.
  enableGameboardBackButton: () => {},
  async getLetterScoresAsString(locale) {
    const letters = Object.entries(lettersOf(languageNamed(locale)));
    return JSON.stringify(Object.fromEntries(letters.map(([letter, { value }]) => [letter, value])));
  },
};

export default gameboardBridge;
