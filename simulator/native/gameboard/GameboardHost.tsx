import { useLayoutEffect, useRef } from 'react';
import { View } from 'react-native-web';
import { putBoardInto } from './room';

/** The view `Gameboard` of iOS: the board is drawn inside it. */
export function GameboardHost(props: object) {
  const ref = useRef<HTMLElement>(null);
  useLayoutEffect(() => {
    if (ref.current) putBoardInto(ref.current);
  }, []);
  return <View {...props} ref={ref as never} />;
}
