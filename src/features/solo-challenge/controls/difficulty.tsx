import { Image, type ImageStyle, type StyleProp } from 'react-native';
import { Images } from '@/assets/images';

/**
 * The order matters: the place in the list is the difficulty less one.
 */
const bars = [
  Images.icon_sc_difficulty_very_easy,
  Images.icon_sc_difficulty_easy,
  Images.icon_sc_difficulty_medium,
  Images.icon_sc_difficulty_hard,
  Images.icon_sc_difficulty_very_hard,
];

interface SoloBotDifficultyImageProps {
  difficulty: number | undefined;
  style?: StyleProp<ImageStyle>;
}

/** How strong a bot is, from 1. Experts have no bars. */
export function SoloBotDifficultyImage({ difficulty, style }: SoloBotDifficultyImageProps) {
  // Difficulty 1 reads place 0. Undefined counts as 0 and reads place -1, and 6 reads place 5;
  // neither exists, so nothing is drawn.
  const source = bars[(difficulty ?? 0) - 1];
  return source ? <Image source={source} style={style} /> : null;
}
