import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { Text, type StyleProp, type TextProps, type TextStyle } from 'react-native';
import { easings } from '../animation/easings';
import { useMountEffect } from '../hooks/useMountEffect';

export interface CountingTextHandle {
  /** Counts from the number shown. */
  startAnimation(target: number): void;
}

interface CountingTextProps {
  from: number;
  to?: number | undefined;
  /** Milliseconds. */
  duration?: number | undefined;
  delay?: number | undefined;
  /** Off to count only when told. */
  autoPlay?: boolean | undefined;
  format?: ((count: number) => string) | undefined;
  textStyle?: StyleProp<TextStyle>;
  maxFontSizeMultiplier?: TextProps['maxFontSizeMultiplier'];
  ref?: Ref<CountingTextHandle> | undefined;
}

/** A number that counts, quickly first and then slower. */
export function CountingText({
  from,
  to = from,
  duration = 1000,
  delay = 0,
  autoPlay = true,
  format = String,
  textStyle,
  maxFontSizeMultiplier,
  ref,
}: CountingTextProps) {
  const [shown, setShown] = useState(from);
  const frame = useRef(0);
  const startAnimation = (target: number) => {
    cancelAnimationFrame(frame.current);
    const begun = Date.now() + delay;
    const count = () => {
      const share = duration > 0 ? (Date.now() - begun) / duration : 1;
      setShown(Math.round(shown + (target - shown) * easings.outCubic(Math.max(0, Math.min(share, 1)))));
      if (share < 1) frame.current = requestAnimationFrame(count);
    };
    frame.current = requestAnimationFrame(count);
  };
  useMountEffect(() => {
    if (autoPlay) startAnimation(to);
    return () => cancelAnimationFrame(frame.current);
  });
  useImperativeHandle(ref, () => ({ startAnimation }));
  return (
    <Text style={textStyle} maxFontSizeMultiplier={maxFontSizeMultiplier}>
      {format(shown)}
    </Text>
  );
}
