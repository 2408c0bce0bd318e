/*
 * Lays a cell's content on a card inside a touchable. One thing decides how it behaves: with
 * `onPress` it is a button with an arrow and room for it, without one it is disabled and has no
 * button role.
 */
import type { ComponentType, ReactNode } from 'react';
import { Image, StyleSheet, View, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import { BetterTouchableHighlight } from '@/ui/controls/BetterTouchableHighlight';
import { Card } from '@/ui/controls/cards';
import { PrimaryColors } from '@/ui/theme/tokens';
import { debugMenuStyles } from './debugMenuStyles';

interface TouchableCardProps {
  onPress?: (() => unknown) | undefined;
  /** Takes the card's place. */
  Wrapper?: ComponentType<ViewProps> | undefined;
  /**
   * Comes last, so it also wins over the room kept for the arrow.
   */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** What every cell lies on. A cell that does something has an arrow at its end. */
export const TouchableCard = ({ onPress, Wrapper = Card, style, children }: TouchableCardProps) => (
  <BetterTouchableHighlight
    disabled={!onPress}
    accessibilityRole={onPress ? 'button' : 'none'}
    activeOpacity={0.8}
    underlayColor={PrimaryColors.denim}
    onPress={onPress}
  >
    <Wrapper style={[debugMenuStyles.cellCard, onPress && styles.touchable, style]}>
      {children}
      {onPress && (
        <View pointerEvents="none" style={styles.end}>
          <Image source={Images.icon_pagination_arrow_right} tintColor={PrimaryColors.denim} style={styles.arrow} />
        </View>
      )}
    </Wrapper>
  </BetterTouchableHighlight>
);

/**
 * The arrow is 8 wide and ends 12 from the edge, so it takes up 20; a padding of 34 leaves 14
 * between it and the content.
 */
const styles = StyleSheet.create({
  touchable: { paddingRight: 34 },
  end: { position: 'absolute', top: 0, right: 12, bottom: 0, justifyContent: 'center' },
  arrow: { width: 8, height: 13 },
});
