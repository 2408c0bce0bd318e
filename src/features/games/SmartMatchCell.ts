import type { StyleProp, ViewStyle } from 'react-native';
import type { GameCreateType } from '@/core/bridge/GameCreateType';
import { featurePart } from '@/ui/featurePart';

export interface SmartMatchCellProps {
  readonly createType: GameCreateType;
  /** Called with the number of searches, before the next one begins. */
  readonly onPressed?: (numGamesMatchMaking: number) => unknown;
  /** The caller begins the search itself. */
  readonly suppressStartGame?: boolean;
  readonly includeDivider?: boolean;
  readonly style?: StyleProp<ViewStyle>;
}

/** The row that offers a random opponent, and counts those who are being looked for. */
export const SmartMatchCell = featurePart<SmartMatchCellProps>('SmartMatchCell');
