import { deviceChannel } from '../../device/DeviceChannel';
import { simulatedDevice } from '../../device/simulatedDevice';
import { partyMatch } from '../parties/thePartyMatch';
import { raise } from '../RNAppBridge';
import { askWhatIsDue } from './questions';
import { gameboard } from './theBoard';
import { positionsOf, type Component } from './view/positions';

const isAnythingOpen = () => !!gameboard.now || partyMatch.isOpen;

/** How often a board that is out of sight looks whether its screen has gone. */
const kPulse = 200;

/** What the board is drawn in, and the ad beside it. It moves as a whole, so that nothing on it is lost. */
let element: HTMLElement | undefined;

export function boardElement(): HTMLElement {
  if (element) return element;
  const made = document.createElement('div');
  made.className = 'native-board';
  made.style.cssText = 'position:absolute;inset:0;z-index:1';
  const board = made.appendChild(document.createElement('div'));
  board.addEventListener('pointerdown', () => raise('GameboardTouched'), { capture: true });
  void import('./view/mount').then(({ mount }) => mount(board));
  element = made;
  return made;
}

/** The view `Gameboard`, while the script has it on an iOS screen. */
let view: HTMLElement | undefined;

/** The answer is called when the view goes. */
export function drawInto(room: HTMLElement): () => void {
  view = room;
  room.append(boardElement());
  return () => {
    if (view === room) view = undefined;
  };
}

/** Loads what the board is drawn with before the first one opens, where the browser tells when it has time. */
export const prepareBoard = (): void => void globalThis.requestIdleCallback?.(boardElement);

/** Whether the script's screen for the board has come: others are empty too while they load. */
let isScreenThere = false;
const presenceListeners: ((isShown: boolean) => void)[] = [];

/** Calls the listener when the player comes to the board, and when they leave it. */
export const whenBoardShows = (listener: (isShown: boolean) => void): void => void presenceListeners.push(listener);

function setScreenThere(isThere: boolean): void {
  isScreenThere = isThere;
  for (const listener of presenceListeners) listener(isThere);
}

/** On Android the script's screen for the board is empty: the board is drawn there, under the script's dialogs. */
function emptyScreen(): HTMLElement | undefined {
  if (!isScreenThere) return undefined;
  const top = [...document.querySelectorAll<HTMLElement>('[data-testid="gameboard-screen"]')].at(-1);
  if (!top || top.firstElementChild) return undefined;
  return top.offsetHeight > 0.9 * innerHeight && top.offsetWidth > 0.5 * innerWidth ? top : undefined;
}

/** Shows an open board as soon as the script has made room for it. In unit tests it is played without being drawn. */
function show(): void {
  if (!globalThis.document || !isAnythingOpen() || element?.isConnected) return;
  const room = simulatedDevice.settings.platform === 'android' ? emptyScreen() : view;
  if (room) room.append(boardElement());
  else requestAnimationFrame(show);
}

let pulse: ReturnType<typeof setInterval> | undefined;
let isOpen = false;
const follow = () => {
  askWhatIsDue(isScreenThere);
  if (isOpen === isAnythingOpen()) return;
  isOpen = isAnythingOpen();
  clearInterval(pulse);
  if (isOpen) show();
  // From one game to the next the board stays where it is.
  else setTimeout(() => isAnythingOpen() || element?.remove());
};
gameboard.subscribe(follow);
partyMatch.subscribe(follow);

/** The screen for a match between teams stands, or will as soon as the script has made room for it. */
export function attachParty(): void {
  if (isScreenThere) partyMatch.attach();
}

export function appear(): void {
  setScreenThere(true);
  clearInterval(pulse);
  show();
  askWhatIsDue(true);
  attachParty();
}

/** Another screen lies over the board's, or the player has left it: then the board closes. */
export function disappear(): void {
  setScreenThere(false);
  clearInterval(pulse);
  const { visit } = partyMatch;
  pulse = setInterval(() => {
    if (element?.isConnected) return;
    clearInterval(pulse);
    gameboard.close();
    // The next match may be on its way already.
    if (visit === partyMatch.visit) partyMatch.close();
  }, kPulse);
}

/** The panel makes the board keep them to itself. */
let arePositionsHeld = false;
deviceChannel.listen(message => {
  if (message.to === 'app' && message.do === 'holdPositions') arePositionsHeld = message.isHeld;
});

/** Once the board stands: after a turn of the device it takes two frames. */
export function answerPositions(components: readonly Component[]): void {
  const answer = () => {
    if (!element || !gameboard.now || arePositionsHeld) return;
    raise('SendGameboardUIPositionProps', positionsOf(element, gameboard.now, components));
  };
  requestAnimationFrame(() => requestAnimationFrame(answer));
}
