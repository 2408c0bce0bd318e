import { UIManager } from 'react-native-web';

type Measure = (
  node: HTMLElement,
  callback: (x: number, y: number, width: number, height: number, pageX: number, pageY: number) => void,
) => void;

const manager = UIManager as unknown as { measure: Measure };
const measureLayout = manager.measure;

/** A view's own `measure` ends here. Devices count the scale around a view: on small phones dialogs are drawn smaller. */
manager.measure = (node, callback) =>
  measureLayout(node, (x, y) => {
    const { width, height, left, top } = node.getBoundingClientRect();
    callback(x, y, width, height, left, top);
  });

export { UIManager };
