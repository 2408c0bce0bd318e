import { useLayoutEffect, useRef } from 'react';
import { View } from 'react-native-web';
import { drawInto } from './room';

/** The view `Gameboard` of iOS: the board is drawn inside it. */
export function GameboardHost(props: object) {
  const ref = useRef<HTMLElement>(null);
  useLayoutEffect(() => (ref.current ? drawInto(ref.current) : undefined), []);
  return <View {...props} ref={ref as never} />;
}
