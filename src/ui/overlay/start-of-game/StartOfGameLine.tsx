/*
 * Draws a speech bubble with a small tail at its upper edge, towards the right. The text keeps its
 * size and wraps, so the bubble grows in height with what is said.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SkuUtils } from '../../edition/SkuUtils';
import { FittingText } from '../../platform/FittingText';
import { FontNames, MainColors, NeutralColors } from '../../theme/tokens';

/** What the player on the right says before the game. */
export const StartOfGameLine = ({ children }: { children: ReactNode }) => (
  <View style={[styles.bubble, { boxShadow: `0 4px 0 ${SkuUtils.getColours().softBack}` }]}>
    <View style={styles.tail} />
    <FittingText adjustsFontSizeToFit={false} style={styles.text}>
      {children}
    </FittingText>
  </View>
);

/**
 * The tail is a box without content: its transparent side borders cut the 16 points of the bottom
 * border into a triangle 24 points wide. At -15 it overlaps the bubble by one point, which leaves
 * no gap between them.
 */
const styles = StyleSheet.create({
  bubble: {
    alignItems: 'center',
    marginHorizontal: 30,
    paddingTop: 15,
    paddingBottom: 17,
    paddingHorizontal: 22,
    borderRadius: 20,
    backgroundColor: MainColors.cardBackground,
  },
  tail: {
    position: 'absolute',
    top: -15,
    right: 66,
    borderLeftWidth: 12,
    borderRightWidth: 12,
    borderBottomWidth: 16,
    borderColor: 'transparent',
    borderBottomColor: MainColors.cardBackground,
    transform: [{ skewX: '-18deg' }],
  },
  text: {
    fontFamily: FontNames.museo300,
    fontSize: 20,
    lineHeight: 25,
    textAlign: 'center',
    color: NeutralColors.quillInk,
  },
});
