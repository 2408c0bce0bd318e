import { frameOf } from '../../device/deviceSettings';
import { isFramed } from '../../device/isFramed';
import { simulatedDevice } from '../../device/simulatedDevice';
import { changeObservable, raise, watchObservable } from '../RNAppBridge';
import { whenBoardShows } from '../gameboard/room';
import './ads.css';

const kPhoneHeight = 50;
const kTabletHeight = 90;
const kLoadTime = 1200;

/** Why there is none at the moment. */
const reasons = new Set<string>();
/** Nobody has ads before the script has said so. */
let isAdFree = true;
let isOnBoard = false;
let element: HTMLElement | undefined;
let height = 0;

/** A tablet held sideways has no room for it. */
function heightNow(): number {
  const { hasBanner, model } = simulatedDevice.settings;
  const { height: tall, width } = frameOf(simulatedDevice.settings);
  if (isAdFree || !hasBanner || !isFramed() || tall < width) return 0;
  return model === 'tablet' ? kTabletHeight : kPhoneHeight;
}

function load(): HTMLElement {
  const made = document.createElement('aside');
  made.className = 'ad-banner';
  made.ariaLabel = 'Advertisement';
  made.innerHTML = '<b>Tidewater Tea</b> Brewed for long words.';
  made.hidden = true;
  document.body.append(made);
  setTimeout(() => {
    made.dataset.loaded = '';
    raise('BannerAdLoaded');
    draw();
  }, kLoadTime);
  return made;
}

/** A banner that is hidden keeps its room, or every dialog would move the screen. */
function draw(): void {
  const wanted = heightNow();
  if (wanted > 0) element ??= load();
  if (element) {
    const isSeen = wanted > 0 && !isOnBoard && reasons.size === 0 && simulatedDevice.settings.online;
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
