import { UIManager } from 'react-native-web';

type Measure = (
  node: HTMLElement,
  callback: (x: number, y: number, width: number, height: number, pageX: number, pageY: number) => void,
) => void;

const manager = UIManager as unknown as { measure: Measure };
const measureLayout = manager.measure;

/**
 * A view's own `measure` ends here, and so does `onLayout`. Devices count the scale around a view: on small phones dialogs
 * are drawn smaller. React Native for Web asks all views around for their places, which takes a screen with a hundred
 * such views longer than drawing it; most stand in their parent, and that is enough to know.
 */
manager.measure = (node, callback) =>
  void setTimeout(() => {
    const { parentElement: parent, offsetParent } = node;
    if (!node.isConnected || !parent) return;
    const { width, height, left, top } = node.getBoundingClientRect();
    if (offsetParent === parent || width === 0) {
      callback(node.offsetLeft + parent.clientLeft, node.offsetTop + parent.clientTop, width, height, left, top);
    } else {
      measureLayout(node, (x, y) => callback(x, y, width, height, left, top));
    }
  }, 0);

export { UIManager };
