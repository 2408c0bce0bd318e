import { useContext } from 'react';
import { StyleSheet } from 'react-native';
import { OverlayLottie, type OverlayLottieProps } from '../OverlayLottie';
import { OverlayContext } from './OverlayContext';
import { OverlayElement } from './OverlayElement';
import { OverlayElementAnimation } from './OverlayElementAnimation';

interface OverlayElementLottieProps extends OverlayLottieProps {
  /** The part that it belongs to; none for an animation in the middle content. */
  element?: OverlayElement;
}

/** A vector animation that starts to play when its part of the overlay comes in, and `delay` later. */
export const OverlayElementLottie = ({ element, delay = 0, style, ...props }: OverlayElementLottieProps) => {
  const sequence = useContext(OverlayContext)?.animationSequence;
  const { entryDelay = 0 } = sequence?.getAnimationParams(element ?? OverlayElement.MiddleContent) ?? {};
  if (!element) return <OverlayLottie {...props} delay={entryDelay + delay} style={style} />;
  return (
    <OverlayElementAnimation element={element} style={style}>
      <OverlayLottie {...props} delay={entryDelay + delay} style={styles.fill} />
    </OverlayElementAnimation>
  );
};

const styles = StyleSheet.create({ fill: { width: '100%', height: '100%' } });
