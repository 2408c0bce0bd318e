import type { RivalryStatsModel } from '@/features/players';
import type { AfterTurnCellType } from './AfterTurnCellType';

/** What every card shows. Each kind adds its own. */
export interface AfterTurnCellData {
  readonly cellType: AfterTurnCellType;
  readonly buttonText: string;
  readonly title: string;
  readonly subtitle?: string | undefined;
  /** The player whom the card is about. */
  readonly user?: AfterTurnUserData | undefined;
  readonly gameId?: number | undefined;
  /** The first card's button pulses unless it says so. */
  readonly preventCtaPulse?: boolean | undefined;
}

/** A card in the drawer. */
export interface ShownCellData extends AfterTurnCellData {
  /** Its place from the left when the drawer opened. It keeps the number when another card goes. */
  readonly index: number;
}

/** A player, as the native board draws them too. */
export interface AfterTurnUserData {
  readonly hubixId: number;
  /** The account id. */
  readonly plid: number;
  readonly achievementLevel?: number | undefined;
  readonly isOnline: boolean;
  readonly profileFrameUrl?: string | undefined;
  readonly profilePictureUrl?: string | null | undefined;
  readonly rivalryStats?: RivalryStatsModel | undefined;
  readonly showStreaks: boolean;
  readonly streakCount?: number | undefined;
  readonly streakDeadline?: number | undefined;
  readonly streakLevel?: number | undefined;
}
