/*
 * Draws the top of a card of games as one row: a stripe if wanted, the title, and whatever the
 * caller puts at its right. It keeps no state, and the caller decides all that differs between
 * sections.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import type { GameModel } from '@/features/games';
import { CardTop } from '@/ui/controls/cards';
import { Gradient } from '@/ui/layout/Gradient';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, GameListColors, MainColors, NeutralColors, radii, spacing } from '@/ui/theme/tokens';
import { GameListConstants } from '../../models/GameListConstants';
import { CellStripe, GameStripe } from '../stripes';

interface GameSectionHeaderProps {
  title: string;
  /** Its kind colours the stripe. */
  game?: GameModel | undefined;
  /** Takes the place of the game's colour. */
  stripeColor?: string | undefined;
  /**
   * Without it neither `game` nor `stripeColor` has any effect.
   */
  showStripe?: boolean | undefined;
  /** The games below wait for the player. */
  isToActOn?: boolean | undefined;
  /**
   * Follows right behind the title, which shrinks but does not grow, unless `textStyle` gives that
   * a `flexGrow`.
   */
  rightSection?: ReactNode;
  /** Above it, in points. */
  air?: number | undefined;
  textStyle?: StyleProp<TextStyle>;
}

/**
 * A list of one colour gives `Gradient` an even ground. It stands outside the component so that
 * each render passes the same array.
 */
const plain = [MainColors.cardBackground];

/** The upper end of a card with games. */
export const GameSectionHeader = observer(function GameSectionHeader({
  title,
  game,
  stripeColor,
  showStripe = false,
  isToActOn = false,
  rightSection,
  air = GameListConstants.SpacerHeight,
  textStyle,
}: GameSectionHeaderProps) {
  // The air is a margin outside the row, which keeps its fixed height. Their sum has to match what
  // `heightOfHeader` counts for a section of games, or the offsets from `layoutOf` would miss the
  // rows.
  return (
    <CardTop style={[styles.top, { marginTop: air }]}>
      <Gradient colors={isToActOn ? GameListColors.headerGradient : plain} style={styles.row}>
        {showStripe && (stripeColor ? <CellStripe color={stripeColor} /> : <GameStripe game={game} />)}
        <FittingText role="heading" numberOfLines={1} style={[styles.title, textStyle]}>
          {title}
        </FittingText>
        <View>{rightSection}</View>
      </Gradient>
    </CardTop>
  );
});

const styles = StyleSheet.create({
  top: { marginHorizontal: spacing.listSide },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 9,
    height: GameListConstants.GameSectionHeaderHeight,
    paddingLeft: 19,
    paddingRight: 14,
    overflow: 'hidden',
    borderTopLeftRadius: radii.card,
    borderTopRightRadius: radii.card,
  },
  title: { flexShrink: 1, fontFamily: FontNames.museo700, fontSize: 18, color: NeutralColors.quillInk },
});
