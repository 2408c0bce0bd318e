/*
 * Offers a game against an opponent drawn at random from the suggested players without a current
 * game. The draw happens when the card is built, not when it is pressed: the user is stored in the
 * cell, and `press` begins the game with that one.
 */
import { Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { GameCreateType } from '@/core/bridge/GameCreateType';
import { loc } from '@/core/text/loc';
import { AccentColors, GameTypeColors } from '@/ui/theme/tokens';
import type { AfterTurnCard, AfterTurnCellProps } from '../slots';
import { AfterTurnBaseCell } from '../dialog/AfterTurnBaseCell';
import { CommonAfterTurnStyles } from '../dialog/AfterTurnConstants';
import { AfterTurnCellType } from '../models/AfterTurnCellType';
import { buildUserData } from './buildUserData';
import { beginGameWith, discoverUsersWithoutGame, type OpponentCellData } from './opponents';

/** The app picks the opponent. */
export function buildPickMyMatchCellData(): readonly OpponentCellData[] {
  const users = discoverUsersWithoutGame();
  // `Math.random()` stays below 1, so the index stays within the list: with 4 users, 0.8 gives 3.
  // An empty list gives index 0 and thus undefined.
  const user = users[Math.floor(Math.random() * users.length)];
  // No card at all when nobody is left to play.
  if (!user) return [];
  return [
    {
      cellType: AfterTurnCellType.PickMyMatch,
      buttonText: loc('atux_button_text_start'),
      title: loc('atux_pick_my_match_cell_title'),
      subtitle: loc('atux_pick_my_match_cell_subtitle'),
      user: buildUserData(user),
    },
  ];
}

/**
 * Draws a picture where other cards have the opponent's avatar.
 */
const AfterTurnPickMyMatchCell = ({ model, onRemoveItem }: AfterTurnCellProps) => (
  <AfterTurnBaseCell {...{ model, onRemoveItem }} stripeColor={GameTypeColors.classic} titleStyle={styles.title}>
    <Image source={Images.icon_pick_my_match} style={CommonAfterTurnStyles.icon} />
  </AfterTurnBaseCell>
);

const styles = StyleSheet.create({ title: { color: AccentColors.mandarin } });

export default {
  build: buildPickMyMatchCellData,
  leavesDrawer: true,
  press: cell => beginGameWith(cell, GameCreateType.DiscoverPickMyMatch),
  Cell: AfterTurnPickMyMatchCell,
} satisfies AfterTurnCard<OpponentCellData>;
