import { Animated as WebAnimated } from 'react-native-web';
import { inPace } from '../device/pace';
import './nativeDriver';
import { AnimatedText } from './scaledText';

type Animate = (value: never, config: never) => unknown;

/** A browser has no native driver. React Native for Web falls back by itself, but not without a warning on every page. */
const inScript = <Animation extends Animate>(animate: Animation) =>
  ((value, config) => animate(value, { ...(config as object), useNativeDriver: false } as never)) as Animation;

/** As long as React Native's own, where nothing is said. */
const kDuration = 500;

export const Animated: typeof WebAnimated = {
  ...WebAnimated,
  Text: AnimatedText,
  event: inScript(WebAnimated.event),
  decay: inScript(WebAnimated.decay),
  spring: inScript(WebAnimated.spring),
  timing: inScript((value, config) =>
    WebAnimated.timing(value, {
      ...config,
      duration: inPace(config.duration ?? kDuration),
      delay: inPace(config.delay ?? 0),
    }),
  ),
  delay: time => WebAnimated.delay(inPace(time)),
  stagger: (time, animations) => WebAnimated.stagger(inPace(time), animations),
};
