/*
 * Draws a stripe five points wide down the left edge of whatever holds it. GameStripe turns a game
 * into a colour and CellStripe draws that colour with a cached style.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import type { GameModel } from '@/features/games';
import { StyleCache } from '@/ui/theme/StyleCache';
import { colorOfGame } from './gameColors';

/**
 * Keyed by the colour itself, so that rows of one colour can share a style.
 */
const styleCache = new StyleCache((backgroundColor: string) =>
  StyleSheet.create({ stripe: { position: 'absolute', top: 0, bottom: 0, left: 0, width: 5, backgroundColor } }),
);

/** The coloured edge of a card's row. */
export const CellStripe = ({ color }: { color: string }) => <View style={styleCache.getOrCreateStyle(color).stripe} />;

/** Tells of what kind a game is. */
export const GameStripe = observer(function GameStripe({ game }: { game?: GameModel | undefined }) {
  // The game may be undefined, and colorOfGame has to give a colour for that too.
  return <CellStripe color={colorOfGame(game)} />;
});
