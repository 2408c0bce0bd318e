import { Dimensions } from 'react-native';
import { AvatarSize } from '@/ui/theme/tokens';
import { GameListConstants } from './GameListConstants';
import { countWaitingGames } from './placings';

/** In points. */
interface YourTurnRow {
  readonly height: number;
  readonly portrait: number;
  readonly tile: number;
  /** Between the lines of text. */
  readonly gap: number;
}

const { CloseYourTurnCellHeight, NarrowYourTurnCellHeight, YourTurnCellHeight } = GameListConstants;

const usual: YourTurnRow = { height: YourTurnCellHeight, portrait: AvatarSize.Large, tile: 25, gap: 8 };
const close: YourTurnRow = { height: CloseYourTurnCellHeight, portrait: 62, tile: 25, gap: 6 };
const narrow: YourTurnRow = { height: NarrowYourTurnCellHeight, portrait: 54, tile: 23, gap: 3 };

/** With this many games or more their rows come closer, so that three are on the first screen. */
const kMany = 4;

export const isNarrowScreen = (): boolean => Dimensions.get('window').width < 350;

/** How large a game that waits for the player is drawn. Observable. */
export function yourTurnRow(): YourTurnRow {
  if (isNarrowScreen()) return narrow;
  return countWaitingGames() < kMany ? usual : close;
}
