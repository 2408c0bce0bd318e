import type { Component } from 'react';
import InteractionManager from 'react-native-web/dist/modules/InteractionManager/index.js';
import CellRenderer from 'react-native-web/dist/vendor/react-native/VirtualizedList/VirtualizedListCellRenderer.js';

type Cell = Component<Record<string, unknown>, { separatorProps: Record<string, unknown> }>;

/** Made anew each time, and always does the same. */
const kFocusHandler = 'onCellFocusCapture';

const differ = (now: Record<string, unknown>, next: Record<string, unknown>): boolean =>
  Object.keys({ ...now, ...next }).some(name => name !== kFocusHandler && now[name] !== next[name]);

/**
 * As on devices, a cell of a list is drawn again when something of it has changed. React Native for Web draws all that
 * are on the page with each new row.
 */
(CellRenderer as { prototype: Cell }).prototype.shouldComponentUpdate = function (this: Cell, props, state) {
  return differ(this.props, props) || differ(this.state.separatorProps, state.separatorProps);
};

/**
 * As on devices, a list's next rows come in a moment. React Native for Web has them wait until all swipes are over and
 * the browser has nothing else to do, and sets no limit to that.
 */
InteractionManager.runAfterInteractions = task => {
  const turn = setTimeout(task);
  return { cancel: () => clearTimeout(turn) };
};
