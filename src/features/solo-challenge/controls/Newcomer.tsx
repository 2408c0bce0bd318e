import { type ReactNode, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { easings } from '@/ui/animation/easings';
import { FadeInView } from '@/ui/animation/fadeViews';
import { ZoomInView } from '@/ui/animation/ZoomInView';
import { motion } from '@/ui/theme/tokens';

interface NewcomerProps {
  isThere: boolean;
  /** It grows to its size, in place of fading in. */
  pops?: boolean;
  /** Milliseconds. */
  duration?: number;
  delay?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** What comes while the player looks on moves in. What was there from the beginning simply stands there. */
export function Newcomer({ children, delay = 0, duration, isThere, pops = false, style }: NewcomerProps) {
  const [stoodThere] = useState(isThere);
  if (!isThere) return null;
  if (stoodThere) return <View style={style}>{children}</View>;
  if (!pops)
    return (
      <FadeInView style={style} animationConfig={{ delay, duration }}>
        {children}
      </FadeInView>
    );
  const { easing, duration: usual } = motion.rewardPop;
  return (
    <ZoomInView style={style} animationConfig={{ delay, duration: duration ?? usual, easing: easings[easing] }}>
      {children}
    </ZoomInView>
  );
}
