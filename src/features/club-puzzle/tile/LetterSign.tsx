import { Image, type ImageStyle, type StyleProp } from 'react-native';
import { Images } from '@/assets/images';
import { GuildsDailyPuzzleMoveLetterState } from '../models/puzzleNames';

const { Correct, IncorrectPosition } = GuildsDailyPuzzleMoveLetterState;

const signs: Partial<Record<GuildsDailyPuzzleMoveLetterState, typeof Images.icon_letter_right>> = {
  [Correct]: Images.icon_letter_right,
  [IncorrectPosition]: Images.icon_letter_elsewhere,
};

interface LetterSignProps {
  readonly state: GuildsDailyPuzzleMoveLetterState | undefined;
  readonly size: number;
  readonly colour: string;
  readonly style?: StyleProp<ImageStyle>;
}

/** Says what the colour of a letter says, for those who take green for yellow. */
export function LetterSign({ colour, size, state, style }: LetterSignProps) {
  const source = state && signs[state];
  return source && <Image source={source} tintColor={colour} style={[{ width: size, height: size }, style]} />;
}
