import { Images } from '@/assets/images';
import type { Picture } from '@/assets/Picture';

const flames: readonly Picture[] = [
  Images.icon_streaks_18x24_1,
  Images.icon_streaks_18x24_2,
  Images.icon_streaks_18x24_3,
  Images.icon_streaks_18x24_4,
  Images.icon_streaks_18x24_5,
  Images.icon_streaks_18x24_6,
  Images.icon_streaks_18x24_7,
];

export const pictureOfStreakLevel = (level: number): Picture => flames[level - 1] ?? flames[0]!;

/** At how many days in a row the levels 2 to 7 begin. */
const dailyPuzzleLevels = [3, 5, 10, 15, 20, 30];

export const pictureOfDailyPuzzleStreak = (days: number): Picture =>
  pictureOfStreakLevel(1 + dailyPuzzleLevels.filter(level => level <= days).length);
