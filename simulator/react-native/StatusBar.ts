import { useEffect, useState } from 'react';

type BarStyle = 'default' | 'light-content' | 'dark-content';
type StatusBarProps = { barStyle?: BarStyle | undefined; hidden?: boolean | undefined };

const page = globalThis.document?.documentElement;

/** What is asked for apart from components. */
const basis: StatusBarProps = {};
/** What each mounted component asks for. Of each setting the last one counts that has it. */
const wishes = [basis];

function draw(): void {
  const barStyle = wishes.findLast(wish => wish.barStyle !== undefined)?.barStyle;
  const hidden = wishes.findLast(wish => wish.hidden !== undefined)?.hidden;
  page?.setAttribute('data-bar-style', barStyle ?? 'default');
  page?.toggleAttribute('data-bar-hidden', hidden ?? false);
}

/** Says how the device's bars are drawn over the app, for as long as it is mounted. */
export function StatusBar({ barStyle, hidden }: StatusBarProps): null {
  const [wish] = useState<StatusBarProps>(() => ({}));
  useEffect(() => {
    wishes.push(wish);
    return () => {
      wishes.splice(wishes.indexOf(wish), 1);
      draw();
    };
  }, [wish]);
  useEffect(() => {
    Object.assign(wish, { barStyle, hidden });
    draw();
  }, [wish, barStyle, hidden]);
  return null;
}

const change = (wish: StatusBarProps): void => {
  Object.assign(basis, wish);
  draw();
};

StatusBar.setBarStyle = (barStyle: BarStyle): void => change({ barStyle });
StatusBar.setHidden = (hidden: boolean): void => change({ hidden });
StatusBar.setBackgroundColor = (): void => {};
StatusBar.setTranslucent = (): void => {};
StatusBar.setNetworkActivityIndicatorVisible = (): void => {};
