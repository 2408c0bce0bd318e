import { kGuildsCoin, kGuildsTrophy } from '@/core/catalogue/productIds';
import { kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { GuildsDailyPuzzleBonusTile, GuildsDailyPuzzleBonusWordTile, GuildsDailyPuzzleGameState } from './puzzleNames';
import type { GameRecord } from './puzzleRecords';

const { DL, None, TL } = GuildsDailyPuzzleBonusTile;
const { DW, None: NoBonus, TW } = GuildsDailyPuzzleBonusWordTile;

const kTime = 5 * kMinuteInMillis;
const reward = (coins: number, trophies: number) => ({
  [kGuildsCoin]: { quantity: coins },
  [kGuildsTrophy]: { quantity: trophies },
});

/** For developers: a puzzle that needs no server. */
export const debugGameData = (): GameRecord => ({
  board: {
    winning_word: 'SABER',
    letters: 5,
    guesses: 6,
    star_guess_thresholds: [2, 4],
    bonus_letter_tiles: [
      [TL, TL, TL, None, None],
      [TL, None, TL, None, None],
      [DL, None, TL, None, None],
      [DL, None, DL, None, None],
      [None, None, DL, None, None],
      [DL, None, TL, None, None],
    ],
    bonus_word_tiles: [TW, TW, TW, DW, DW, NoBonus],
  },
  ends_at: (TimeUtils.serverTime + kTime) / kSecondInMillis,
  moves: [],
  state: GuildsDailyPuzzleGameState.NotStarted,
  streak: 5,
  power_ups: { foresight: { max_number_of_uses: 3, number_of_letters: 4 } },
  rewards_config: { 1: reward(2, 20), 2: reward(5, 50), 3: reward(10, 100) },
});
