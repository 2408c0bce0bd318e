import { deviceStorage } from '../../device/deviceStorage';
import { dataCache } from './dataCache';
import { isOwnTurn, type Board } from './Board';
import { gameboard } from './theBoard';
import { tips } from './tips';

const kStorageKey = 'gameboard.hasExplainedSwap';
/** In milliseconds: the player first looks for a word. */
const kPatience = 2000;

/** In moves of both players: until then the script explains the board. */
const kTour = 4;

const kVowels = /[aeiouyäöüáéíóúàèìòùâêôãõ]/i;

/** Without a vowel, and with nothing that could stand for one. */
const isHandHopeless = ({ position, seat }: Board): boolean => {
  const hand = position.racks[seat];
  return hand.length > 0 && hand.every(tile => /\p{L}/u.test(tile) && !kVowels.test(tile));
};

const isDue = (): boolean => {
  const { now, isFree } = gameboard;
  const isNewcomer = (dataCache.now.toolsToCome?.length ?? 0) > 0;
  if (!now || !isFree || !isNewcomer || tips.now || now.draft.laid.length > 0) return false;
  if (now.position.moveCount < kTour) return false;
  return isOwnTurn(now) && now.position.bag.length > 0 && isHandHopeless(now) && !deviceStorage.get(kStorageKey);
};

let timer: ReturnType<typeof setTimeout> | undefined;

/** Tells newcomers once what to do with letters that make no word. */
function tellInTime(): void {
  if (!isDue()) {
    clearTimeout(timer);
    timer = undefined;
    return;
  }
  timer ??= setTimeout(() => {
    timer = undefined;
    if (!isDue()) return;
    deviceStorage.set(kStorageKey, 'yes');
    tips.show({ about: 'swap', text: 'tipSwap', isOwn: true });
  }, kPatience);
}

gameboard.subscribe(tellInTime);
