import { UIManager } from 'react-native-web';

type Measured = (x: number, y: number, width: number, height: number, pageX: number, pageY: number) => void;
type Measure = (node: HTMLElement, callback: Measured) => void;
type Size = { readonly width: number; readonly height: number };

const manager = UIManager as unknown as { measure: Measure };
const measureLayout = manager.measure;

/**
 * React Native for Web asks all views around for their places, which takes a screen with a hundred such views longer than
 * drawing it; most stand in their parent, and that is enough to know.
 */
const measureWith =
  (sizeOf: (node: HTMLElement, drawn: Size) => Size): Measure =>
  (node, callback) =>
    void setTimeout(() => {
      const { parentElement: parent, offsetParent } = node;
      if (!node.isConnected || !parent) return;
      const drawn = node.getBoundingClientRect();
      const { left, top } = drawn;
      const { width, height } = sizeOf(node, drawn);
      if (offsetParent === parent || width === 0) {
        callback(node.offsetLeft + parent.clientLeft, node.offsetTop + parent.clientTop, width, height, left, top);
      } else {
        measureLayout(node, (x, y) => callback(x, y, width, height, left, top));
      }
    }, 0);

/** Browsers lay views out in steps of this many points. What moves is drawn a hair larger or smaller. */
const kLayoutUnit = 1 / 64;

/** `offsetWidth` knows no scale, but whole points only: what is drawn within a point of it is not scaled. */
const unscaled = (offset: number, drawn: number): number =>
  Math.abs(offset - drawn) < 1 ? Math.round(drawn / kLayoutUnit) * kLayoutUnit : offset;

/** Devices tell `onLayout` the size without any scale around the view, as while a dialog springs in. */
const measureUnscaled = measureWith((node, { width, height }) => ({
  width: unscaled(node.offsetWidth, width),
  height: unscaled(node.offsetHeight, height),
}));

/**
 * `onLayout` ends here. A device takes a screen away as it is once another one covers it. A browser lays its views out
 * without any size, and each of them would be drawn again, then and when the player comes back.
 */
manager.measure = (node, callback) => {
  if (node.checkVisibility?.() !== false) measureUnscaled(node, callback);
};

const measureOnScreen = measureWith((_node, drawn) => drawn);

/**
 * A view's own `measure` counts the scale: on small phones dialogs are drawn smaller. React Native for Web is about to give
 * each view one that does not. The game server reads this file too, and has no views.
 */
if (typeof HTMLElement !== 'undefined') {
  Object.defineProperty(HTMLElement.prototype, 'measure', {
    configurable: true,
    get(this: HTMLElement) {
      return (callback: Measured) => measureOnScreen(this, callback);
    },
    set() {},
  });
}

export { UIManager };
