import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import type { ReactNode } from 'react';
import { HeroBand } from '@/ui/headers/HeroBand';
import { Gradient } from '@/ui/layout/Gradient';
import { ShadowStyles } from '@/ui/theme/tokens';
import { rightwards } from '@/ui/theme/linearGradient';
import { ClubSurfaceColors } from '../featureColours';

interface ClubHeadProps {
  /** It goes on below another one, which stands at the top of the screen. */
  readonly isContinued?: boolean;
  /** Another one goes on below. */
  readonly isOpenBelow?: boolean;
  readonly style?: StyleProp<ViewStyle>;
  readonly children?: ReactNode;
}

/** The violet head of the clubs' screens. */
export const ClubHead = ({ isContinued = false, isOpenBelow = false, style, children }: ClubHeadProps) => (
  <View style={!isOpenBelow && styles.shadow}>
    {isContinued ? (
      <Gradient colors={ClubSurfaceColors.head} {...rightwards} style={style}>
        {children}
      </Gradient>
    ) : (
      <HeroBand colors={ClubSurfaceColors.head} style={style}>
        {children}
      </HeroBand>
    )}
  </View>
);

const styles = StyleSheet.create({ shadow: ShadowStyles.header });
