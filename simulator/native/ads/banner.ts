import { frameOf, isTablet } from '../../device/deviceSettings';
import { isFramed } from '../../device/isFramed';
import { simulatedDevice } from '../../device/simulatedDevice';
import { changeObservable, raise, watchObservable } from '../RNAppBridge';
import { boardElement, whenBoardShows } from '../gameboard/room';
import './ads.css';

const kPhoneHeight = 50;
const kTabletHeight = 90;
const kLoadTime = 1200;
/** A lower screen has no room to spare. */
const kLowestScreen = 600;

/** Why there is none at the moment. */
const reasons = new Set<string>();
/** Nobody has ads before the script has said so. */
let isAdFree = true;
let isOnBoard = false;
let element: HTMLElement | undefined;
let corner: HTMLElement | undefined;
let height = 0;

const isSideways = (): boolean => {
  const { height: tall, width } = frameOf(simulatedDevice.settings);
  return tall < width;
};

const hasAds = (): boolean => !isAdFree && simulatedDevice.settings.hasBanner && isFramed();
const mayShow = (): boolean => reasons.size === 0 && simulatedDevice.settings.online;

/** Held sideways, a tablet has its banner in the corner beside the board. */
function heightNow(): number {
  if (!hasAds() || isSideways() || frameOf(simulatedDevice.settings).height < kLowestScreen) return 0;
  return isTablet(simulatedDevice.settings) ? kTabletHeight : kPhoneHeight;
}

function make(className: string, room: HTMLElement): HTMLElement {
  const made = document.createElement('aside');
  made.className = className;
  made.ariaLabel = 'Advertisement';
  made.innerHTML = '<b>Tidewater Tea</b> Brewed for long words.';
  made.hidden = true;
  room.append(made);
  return made;
}

function load(): HTMLElement {
  const made = make('ad-banner', document.body);
  setTimeout(() => {
    made.dataset.loaded = '';
    raise('BannerAdLoaded');
    draw();
  }, kLoadTime);
  return made;
}

/** It stands where the script's panel ends above the corner; without a panel that is outside the screen. */
function drawCorner(): void {
  const isSeen = hasAds() && isSideways() && isOnBoard && mayShow();
  if (isSeen) corner ??= make('ad-banner ad-corner', boardElement());
  if (corner) corner.hidden = !isSeen;
}

/** A banner that is hidden keeps its room, or every dialog would move the screen. */
function draw(): void {
  drawCorner();
  const wanted = heightNow();
  if (wanted > 0) element ??= load();
  if (element) {
    const isSeen = wanted > 0 && !isOnBoard && mayShow();
    element.hidden = !isSeen || element.dataset.loaded === undefined;
    element.style.top = `${frameOf(simulatedDevice.settings).top}px`;
    element.style.height = `${wanted}px`;
  }
  if (wanted === height) return;
  height = wanted;
  tellHeight();
}

const tellHeight = () => changeObservable('BannerAdHeight', height);

watchObservable('AdsHasNoBannerAds', value => {
  isAdFree = value !== false;
  draw();
});
whenBoardShows(isShown => {
  isOnBoard = isShown;
  draw();
});
simulatedDevice.subscribeAll(draw);

export const banner = {
  reasons,
  tellHeight,
  hide(reason: string): void {
    reasons.add(reason);
    draw();
  },
  /** Whether there was such a reason. */
  unhide(reason: string): boolean {
    const wasHidden = reasons.delete(reason);
    draw();
    return wasHidden;
  },
};
