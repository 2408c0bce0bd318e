import { StyleSheet } from 'react-native-web';
import AnimatedProps from 'react-native-web/dist/vendor/react-native/Animated/nodes/AnimatedProps.js';

type Style = Readonly<Record<string, unknown>>;
type Driven = {
  readonly _animatedView: { readonly style?: CSSStyleDeclaration } | null;
  /** All that is not moved here, as React has drawn it last. */
  drawn?: string;
  __getAnimatedValue: () => { readonly style?: Style };
  setNativeView: (this: Driven, view: object | null) => void;
  update: (this: Driven) => void;
};

const { prototype } = AnimatedProps as unknown as { prototype: Driven };
const { setNativeView, update } = prototype;
const browserStyle = StyleSheet as unknown as (style: Style) => readonly [className: string, style?: object];

/** Views that may stand elsewhere than React has drawn them. */
const moved = new WeakSet<object>();

/**
 * As on devices, what fades and moves does so without React, which would otherwise draw the view anew in each frame. All
 * other values are React's, and it draws when one has changed.
 */
prototype.update = function (this: Driven) {
  const { style = {}, ...values } = this.__getAnimatedValue();
  const { opacity, transform, ...others } = style;
  const drawn = JSON.stringify([values, others]);
  const view = this._animatedView;
  const isMoved = opacity !== undefined || transform !== undefined;
  if (drawn !== (this.drawn ?? '[{},{}]') || (isMoved && !view?.style)) update.call(this);
  else if (isMoved) move(view!, { opacity, transform });
  this.drawn = drawn;
};

/** React leaves a view alone whose values are those that it has drawn last, even if it has been moved since. */
prototype.setNativeView = function (this: Driven, view) {
  setNativeView.call(this, view);
  if (view && moved.has(view)) move(view, this.__getAnimatedValue().style ?? {});
};

function move(view: { readonly style?: CSSStyleDeclaration }, { opacity, transform }: Style): void {
  moved.add(view);
  const style = { ...(opacity !== undefined && { opacity }), ...(transform !== undefined && { transform }) };
  Object.assign(view.style!, browserStyle(style)[1]);
}
