/*
 * Draws a card in layers: gradient, glow and rays, then the event's picture, which covers them if
 * there is one, then the logo and the children on top. The outer view carries the shadow, while
 * the inner one clips the rays to the rounded corners.
 */
import type { ReactNode } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { Gradient } from '@/ui/layout/Gradient';
import { Rays } from '@/ui/layout/Rays';
import { HexOpacity } from '@/ui/theme/colourHelpers';
import { StyleCache } from '@/ui/theme/StyleCache';
import { NeutralColors } from '@/ui/theme/tokens';
import { kListContentHeight } from './kListContentHeight';

interface GameCardProps {
  /** From corner to corner. */
  ground: readonly string[];
  back: string;
  logo: ImageSourcePropType;
  /** In place of the ground: a picture that the event brings. */
  picture?: ImageSourcePropType | undefined;
  isNarrow: boolean;
  children: ReactNode;
}

/**
 * The styles subtract this radius to place the rays, so 82 - 350 = -268 from the left; most of
 * them falls outside the card.
 */
const kRays = 350;

/** The card of a game in the lobby: its logo, with rays behind it, and what stands beside that. */
export const GameCard = ({ back, children, ground, isNarrow, logo, picture }: GameCardProps) => (
  <View style={[styles.card, backs.getOrCreateStyle(back).back]}>
    <Gradient colors={ground} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={styles.ground}>
      <View style={styles.glow} />
      <View style={styles.rays}>
        <Rays radius={kRays} count={18} opacity={0.12} />
      </View>
      {picture && <Image source={picture} resizeMode="cover" style={StyleSheet.absoluteFill} />}
      <Image source={logo} resizeMode="contain" style={isNarrow ? styles.smallLogo : styles.logo} />
      {children}
    </Gradient>
  </View>
);

/**
 * The colour of the lower edge comes in as a prop, so this shadow cannot stand in the fixed sheet
 * below.
 */
const backs = new StyleCache((back: string) =>
  StyleSheet.create({ back: { boxShadow: `0 5px 0 ${back}, 0 12px 18px rgba(44,33,70,0.2)` } }),
);

/**
 * Its middle lies at 14 + 136 / 2 = 82, the same 82 that the rays use. Move both together.
 */
const logo = { position: 'absolute', left: 14, top: 13, width: 136, height: 120 } as const;

const styles = StyleSheet.create({
  card: { marginBottom: 5, borderRadius: 20 },
  ground: { minHeight: kListContentHeight, borderRadius: 20, overflow: 'hidden' },
  glow: {
    ...StyleSheet.absoluteFill,
    backgroundImage: `radial-gradient(circle at 21% 34%, ${NeutralColors.white + HexOpacity(0.26)}, transparent 31%)`,
    boxShadow: `inset 0 2px 0 ${NeutralColors.white + HexOpacity(0.28)}`,
  },
  rays: { position: 'absolute', left: 82 - kRays, top: 76 - kRays },
  logo,
  smallLogo: { ...logo, left: 10, width: 102, height: 90 },
});
