import { useContext, type ReactNode } from 'react';
import { Animated, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { between } from '../animation/between';
import { HexOpacity } from '../theme/colourHelpers';
import { linearGradient } from '../theme/linearGradient';
import { StyleCache } from '../theme/StyleCache';
import { backs, NeutralColors } from '../theme/tokens';
import { PressContext } from './PressContext';

/** Pressed, the face covers this share of its back and takes on this much of its colour. */
const kSunkShare = 0.75;
const kPressedShade = 0.35;

export interface PieceProps {
  /** The lit face: one colour, or a gradient from top to bottom. */
  face: string | readonly string[];
  /** The darker back, which hangs below the piece's own height. */
  back: string;
  depth?: number | undefined;
  radius?: number | undefined;
  /** Opacity of the light inside the face's upper edge. */
  light?: number | undefined;
  /** Sunk for good, as the chosen one of several is. */
  isSunk?: boolean | undefined;
  /** The opacity of a black veil over the pressed face, which otherwise takes on some of its back's colour. */
  pressedVeil?: number | undefined;
  /** Size and place. */
  style?: StyleProp<ViewStyle>;
  /** How the face lays out its content. */
  faceStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** What can be pressed: a lit face on a darker back. Inside a touchable it sinks while pressed. */
export function Piece({
  face,
  back,
  depth = backs.medium,
  radius = 0,
  light = 0.3,
  isSunk = false,
  pressedVeil,
  style,
  faceStyle,
  children,
}: PieceProps) {
  const pressed = useContext(PressContext);
  const styles = styleCache.getOrCreateStyle(linearGradient([face].flat()), back, depth, radius, light);
  const sunk = depth * kSunkShare;
  const offset = isSunk ? sunk : pressed ? between(pressed, 0, sunk) : 0;
  const shadeColour = pressedVeil === undefined ? back : NeutralColors.black;
  const fullShade = pressedVeil ?? kPressedShade;
  const shade = isSunk ? fullShade : pressed && between(pressed, 0, fullShade);
  // Tiles, too, are pieces: a word of them never moves.
  const Face = pressed ? Animated.View : View;
  return (
    <View style={style}>
      <View style={styles.back} />
      <Face style={[styles.face, faceStyle, { transform: [{ translateY: offset as number }] }]}>
        {shade && <Animated.View style={[styles.shade, { backgroundColor: shadeColour, opacity: shade }]} />}
        {children}
      </Face>
    </View>
  );
}

const styleCache = new StyleCache(
  (backgroundImage: string, back: string, depth: number, borderRadius: number, light: number) =>
    StyleSheet.create({
      back: {
        position: 'absolute',
        top: depth,
        right: 0,
        bottom: -depth,
        left: 0,
        borderRadius,
        backgroundColor: back,
      },
      face: {
        flexGrow: 1,
        alignItems: 'center',
        justifyContent: 'center',
        borderRadius,
        backgroundImage,
        boxShadow: `inset 0 1.5px 0 ${NeutralColors.white}${HexOpacity(light)}`,
      },
      shade: { ...StyleSheet.absoluteFill, borderRadius },
    }),
);
