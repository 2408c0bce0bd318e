import { MainColors, StandardHUDColors } from '@/ui/theme/tokens';
import type { SeasonGradient } from '../models/SeasonTheme';

const plain = (colour: string): SeasonGradient => ({ start: colour, end: colour });

/** Without a theme the path lies on the ground of all screens, and its water has the colour of the bar above them. */
export const plainSand = plain(MainColors.screenBackground);
export const plainWater = plain(StandardHUDColors.gradientBottomColor);
